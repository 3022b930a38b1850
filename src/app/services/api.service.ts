/*
 * Joins the families of back-end operations into one flat object and offers it for injection. When
 * the token is first injected, its factory fetches the RestClient and passes this one client to
 * each family; the functions that come back are spread into a single object, which later
 * injections share. The type is derived from that object, so an operation added to a family
 * becomes visible to callers without a declaration here.
 */
import { inject, InjectionToken } from '@angular/core';

import { accountOperations } from './api/accounts';
import { advertOperations } from './api/adverts';
import { awardOperations } from './api/awards';
import { cartOperations } from './api/cart';
import { channelOperations } from './api/channels';
import { chatOperations } from './api/chat';
import { credentialOperations } from './api/credentials';
import { eventOperations } from './api/events';
import { gameShowOperations } from './api/game-shows';
import { interestOperations } from './api/interests';
import { liveSessionOperations } from './api/live-sessions';
import { notificationOperations } from './api/notifications';
import { orderOperations } from './api/orders';
import { organizationOperations } from './api/organizations';
import { paymentOperations } from './api/payments';
import { placeOperations } from './api/places';
import { playlistOperations } from './api/playlists';
import { postOperations } from './api/posts';
import { productOperations } from './api/products';
import { reactionOperations } from './api/reactions';
import { reviewOperations } from './api/reviews';
import { rewardOperations } from './api/rewards';
import { searchOperations } from './api/search';
import { telehealthOperations } from './api/telehealth';
import { timelineOperations } from './api/timelines';
import { verificationOperations } from './api/verification';
import { videoOperations } from './api/videos';
import { walletOperations } from './api/wallet';
import { RestClient } from './rest-client';

/**
 * The return type is left to inference on purpose of the type below, which reads it: a
 * hand-written one would hide new operations from callers. A new family needs its import and a
 * line here.
 */
function allOperations(client: RestClient) {
  // The names must be unique across the families. If two of them return the same name, the later
  // spread replaces the earlier without an error.
  return {
    ...accountOperations(client),
    ...advertOperations(client),
    ...awardOperations(client),
    ...cartOperations(client),
    ...channelOperations(client),
    ...chatOperations(client),
    ...credentialOperations(client),
    ...eventOperations(client),
    ...gameShowOperations(client),
    ...interestOperations(client),
    ...liveSessionOperations(client),
    ...notificationOperations(client),
    ...orderOperations(client),
    ...organizationOperations(client),
    ...paymentOperations(client),
    ...placeOperations(client),
    ...playlistOperations(client),
    ...postOperations(client),
    ...productOperations(client),
    ...reactionOperations(client),
    ...reviewOperations(client),
    ...rewardOperations(client),
    ...searchOperations(client),
    ...telehealthOperations(client),
    ...timelineOperations(client),
    ...verificationOperations(client),
    ...videoOperations(client),
    ...walletOperations(client),
  };
}

/**
 * All operations of the back end, by their names: `inject(ApiService).getCountries()`. Each family of operations has a file in
 * `api/`, with one line for each operation.
 */
export type ApiService = ReturnType<typeof allOperations>;
/**
 * Type and token share a name, so that one import serves both as annotation and for inject(). With
 * a factory and no other setting, Angular provides the token in the root injector, so it needs no
 * entry among the providers, and the factory may itself call inject().
 */
export const ApiService = new InjectionToken<ApiService>('ApiService', {
  factory: () => allOperations(inject(RestClient)),
});
