import { inject, Service, signal } from '@angular/core';

import { Phone } from '../../native/phone';
import { SharedService } from '../shared.service';
import { PendingRequests } from './pending-requests';

/** Milliseconds for which the member reads that the network is back. */
const TIME_TO_READ = 3000;

@Service()
export class NetworkWatch {
  private readonly pendingRequests = inject(PendingRequests);
  private readonly phone = inject(Phone);
  private readonly shared = inject(SharedService);

  readonly isInternetDisconnected = signal(false);
  readonly showNetworkMessage = signal(false);

  private recovery?: ReturnType<typeof setTimeout>;

  activateNetworkWatch(): void {
    this.phone.networkLost.subscribe(() => this.onLost());
    this.phone.networkFound.subscribe(() => this.onFound());
  }

  private onLost(): void {
    // The timer of an earlier message must not hide this one.
    clearTimeout(this.recovery);
    this.isInternetDisconnected.set(true);
    this.showNetworkMessage.set(true);
    this.shared.isInternetAvailable = false;
    const sound = new Audio(`./assets/audio/error.${this.phone.platform === 'ios' ? 'm4r' : 'mp3'}`);
    // A phone may refuse sounds before the first touch.
    sound.play().catch(() => undefined);
  }

  private onFound(): void {
    clearTimeout(this.recovery);
    this.isInternetDisconnected.set(false);
    this.shared.isInternetAvailable = true;
    this.recovery = setTimeout(() => {
      this.showNetworkMessage.set(false);
      this.pendingRequests.executePendingApiRequests();
    }, TIME_TO_READ);
  }
}
