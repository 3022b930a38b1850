import { inject } from '@angular/core';
import { firstValueFrom } from 'rxjs';

import { environment } from '../../../environments/environment';
import { oneAtATime } from '../../helpers/one-at-a-time';
import { parseJson } from '../../helpers/parse-json';
import { ApiService } from '../../services/api.service';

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
      const { status, data } = await firstValueFrom(request);
      const answer = parseJson(status === 'success' ? data : null) as { shortLink?: string } | undefined;
      if (answer?.shortLink && /^https?:/.test(answer.shortLink)) location.assign(answer.shortLink);
    });
  }
}
