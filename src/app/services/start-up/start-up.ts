import { inject, Service } from '@angular/core';
import { distinctUntilChanged, filter, map } from 'rxjs';

import { Phone } from '../../native/phone';
import { AuthenticationService } from '../authentication.service';
import { DeviceCountry } from '../device-country';
import { Links } from '../links';
import { SharedService } from '../shared.service';
import { NativeActions } from './native-actions';
import { NetworkWatch } from './network-watch';
import { PendingRequests } from './pending-requests';
import { PushMessages } from './push-messages';
import { UpdateCheck } from './update-check';

/** What happens once in every run, as soon as the phone or the browser is ready. */
@Service()
export class StartUp {
  private readonly authentication = inject(AuthenticationService);
  private readonly deviceCountry = inject(DeviceCountry);
  private readonly links = inject(Links);
  private readonly nativeActions = inject(NativeActions);
  private readonly networkWatch = inject(NetworkWatch);
  private readonly pendingRequests = inject(PendingRequests);
  private readonly phone = inject(Phone);
  private readonly pushMessages = inject(PushMessages);
  private readonly shared = inject(SharedService);
  private readonly updateCheck = inject(UpdateCheck);

  /** The order matters: toasts, messages and links rely on the shell's actions being there. */
  run(): void {
    // Members may sign in later, and their records come anew without what was found out.
    this.authentication.currentUser
      .pipe(
        map((member) => (member?.memberInfo && !member.memberInfo.regionID ? member.id : undefined)),
        distinctUntilChanged(),
        filter((id) => id !== undefined),
      )
      .subscribe(() => this.GetCountry());

    if (this.phone.isNativeShell) {
      this.phone.setStatusBar({ overlaysWebView: false, backgroundColor: '#ffffff', text: 'dark' });
      this.nativeActions.configureNativeActions();
      this.pushMessages.initializeFcm();
      this.links.initializeDynamicLinks();
      if (this.phone.platform === 'ios') void this.phone.prepareCalls();
      this.networkWatch.activateNetworkWatch();
    }
    this.phone.networkFound.subscribe(() => this.shared.onNetworkFound.next());
    this.pendingRequests.executePendingApiRequests();
    this.updateCheck.checkForUpdate();
  }

  /** Presets the member's region for this run. It is stored only when the member saves one. */
  private GetCountry(): void {
    this.deviceCountry.find().subscribe((country) => {
      const member = this.authentication.currentUserValue;
      if (!country || !member?.memberInfo || member.memberInfo.regionID) return;
      member.memberInfo.regionID = country.id;
      this.authentication.setCurrentSubject(member);
    });
  }
}
