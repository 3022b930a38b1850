import { inject } from '@angular/core';

import { environment } from '../../../environments/environment';
import { accepted } from '../../helpers/accepted';
import { parseJson } from '../../helpers/parse-json';
import { ApiService } from '../../services/api.service';
import { oneAtATime } from '../../services/one-at-a-time';

/** How the app's links name a post of each kind. To the others there is no way back. */
const pages: Partial<Record<string, string>> = { Video: 'video?v=', Event: 'event?e=', Image: 'img?i=' };

/** Leads from a payment page to the post in the app. */
export class WayBack {
  private readonly api = inject(ApiService);
  private readonly leaving = oneAtATime();

  canLeadTo(contentType: string): boolean {
    return contentType in pages;
  }

  /** Without an answer the member stays, and can try again. */
  continuePost(contentType: string, postID: string): void {
    const link = environment.adminPortalUrl + (pages[contentType] ?? '') + encodeURIComponent(postID);
    const request = this.api.createdynamiclink(link, 'Go Back to post ', 'Lumavo Media', environment.sharingPicture);
    void this.leaving.run(async () => {
      const { data } = await accepted(request);
      const answer = parseJson(data) as { shortLink?: string } | undefined;
      if (answer?.shortLink && /^https?:/.test(answer.shortLink)) location.assign(answer.shortLink);
    });
  }
}
