/*
 * Follows the author of a shown post and loads that channel for the current member. It calls
 * `inject`, so it has to run in an injection context, such as a field initializer.
 */
import { inject, Signal } from '@angular/core';

import { loadedValue } from '../../helpers/loaded-value';
import { ChannelModel } from '../../models/channel.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { ShownPost } from './shown-post';

/** Who has published the post, with more than the post itself tells. */
export function channelOfPost({ post }: ShownPost): Signal<ChannelModel | undefined> {
  const api = inject(ApiService);
  const authentication = inject(AuthenticationService);
  return loadedValue(
    () => post()?.authorID,
    (id) => api.GetChannelByID(id, authentication.memberID),
  );
}
