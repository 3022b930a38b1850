import { TestBed } from '@angular/core/testing';
import { provideIonicAngular } from '@ionic/angular';

import { Phone } from '../app/native/phone';
import { ApiService } from '../app/services/api.service';
import { NotificationService } from '../app/services/notification.service';
import { registerIcons } from '../theme/icons';

/**
 * Signs in a member, and provides a back end that has only these operations. Sheets and dialogs open without an animation.
 * Answers the list of toasts that the member would see.
 */
export function prepareOverlays(api: Partial<Record<keyof ApiService, unknown>>, phone: Partial<Phone> = {}) {
  const memberInfo = { id: 5001, regionID: 167, firstName: 'Mina', lastName: 'K' };
  localStorage.setItem('currentUser', JSON.stringify({ id: 1001, firstName: 'Amina', lastName: 'Khan', memberInfo }));
  registerIcons();
  const toasts = { showSuccess: vi.fn(), showWarning: vi.fn(), showError: vi.fn(), showFailure: vi.fn() };
  TestBed.configureTestingModule({
    providers: [
      provideIonicAngular({ useSetInputAPI: true, animated: false }),
      { provide: ApiService, useValue: api },
      { provide: NotificationService, useValue: toasts },
      { provide: Phone, useValue: phone },
    ],
  });
  return toasts;
}

/** Presses the button in an open sheet or dialog, as soon as it is there. */
export async function press(label: string): Promise<void> {
  const button = () =>
    [...document.querySelectorAll<HTMLButtonElement>('button:not([disabled]), ion-button:not([disabled])')].find(
      ({ ariaLabel, textContent }) => (ariaLabel ?? textContent).trim() === label,
    );
  await vi.waitUntil(button);
  button()?.click();
}
