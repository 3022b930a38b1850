import { inject, Service } from '@angular/core';
import { distinctUntilChanged, filter, map } from 'rxjs';

import { Phone } from '../../native/phone';
import { afterAWhile } from '../app-returns';
import { AuthenticationService } from '../authentication.service';
import { DeviceCountry } from '../device-country';
import { Links } from '../links';
import { SharedService } from '../shared.service';
import { UnprovenPhone } from '../unproven-phone';
import { whenOnline } from '../when-online';
import { NativeActions } from './native-actions';
import { NetworkWatch } from './network-watch';
import { PageRenewal } from './page-renewal';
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
  private readonly pageRenewal = inject(PageRenewal);
  private readonly pendingRequests = inject(PendingRequests);
  private readonly phone = inject(Phone);
  private readonly pushMessages = inject(PushMessages);
  private readonly shared = inject(SharedService);
  private readonly unprovenPhone = inject(UnprovenPhone);
  private readonly updateCheck = inject(UpdateCheck);

  constructor() {
    afterAWhile(() => {
      this.renewMember();
      this.lookForCountryAgain();
    });
    whenOnline(() => this.lookForCountryAgain());
    whenOnline(reloadPictures);
  }

  /** The order matters: messages and links need the native actions. */
  run(): void {
    this.renewMember();
    // Members who sign in later may need this, too.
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
    this.phone.networkFound.subscribe(() => {
      this.shared.onNetworkFound.next();
    });
    this.pageRenewal.followDeployments();
    this.pendingRequests.executePendingApiRequests();
    this.updateCheck.checkForUpdate();
  }

  /** The member may have changed their profile on another phone. If there is no answer, the record stays as it is. */
  private renewMember(): void {
    if (!this.authentication.currentUserValue) return;
    void this.unprovenPhone.restore().then((isProven) => {
      if (isProven) this.authentication.reloadAccount().subscribe({ error: () => undefined });
    });
  }

  /** The marketplace, the wallet and the rewards need the member's country. */
  private lookForCountryAgain(): void {
    if (this.authentication.memberID && !this.authentication.regionID) this.GetCountry();
  }

  private GetCountry(): void {
    this.deviceCountry.find().subscribe((country) => {
      if (country) this.authentication.presentRegion.set(country.id);
    });
  }
}

/** Browsers don't load failed pictures again by themselves. */
function reloadPictures(): void {
  for (const picture of document.images) {
    if (picture.complete && !picture.naturalWidth) picture.src = picture.getAttribute('src') ?? '';
  }
}
