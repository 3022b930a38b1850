import { inject, Service } from '@angular/core';
import { AlertController } from '@ionic/angular';

/** Stands before the member leaves a live session, which the back button and the close control do easily by mistake. */
@Service()
export class LeaveQuestion {
  private readonly alerts = inject(AlertController);

  /** Open, or about to open: two quick presses must not open two. */
  private question?: Promise<HTMLIonAlertElement>;

  async ask(message: string, leave: () => void): Promise<void> {
    if (this.question) return;
    this.question = this.alerts.create({
      header: 'Confirm!',
      message,
      buttons: [
        { text: 'No', role: 'cancel' },
        { text: 'Yes', handler: leave },
      ],
    });
    const alert = await this.question;
    await alert.present();
    await alert.onWillDismiss();
    this.question = undefined;
  }
  /** There is no session left to leave. */
  async takeBack(): Promise<void> {
    await (await this.question)?.dismiss();
  }
}
