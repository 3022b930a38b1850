/*
 * Uploads a picture in two steps: the back end first issues signed keys for the preset, then the
 * picture is posted with them as a form to the image service. The time limit comes after both
 * requests, so they share it. The caller gets the stored picture's address, or an error.
 */
import { inject, Service } from '@angular/core';
import { map, Observable, switchMap, timeout } from 'rxjs';

import { environment } from '../../environments/environment';
import { unlessRefused } from '../helpers/accepted';
import { blobOf } from '../native/scale-picture';
import { ApiService } from './api.service';
import { OutsideHttp } from './outside-http';
import { upload } from './rest-client';

/** Stores pictures with the image service. Each upload is signed by the back end. */
@Service()
export class PictureUpload {
  private readonly api = inject(ApiService);
  private readonly http = inject(OutsideHttp);

  /** Stores a picture, given as a data address, and answers its new address. */
  upload(preset: '_profile' | '_productreviews', picture: string): Observable<string> {
    return this.api.GetImageUploadKeys(preset).pipe(
      unlessRefused(),
      switchMap(({ data }) => {
        const form = new FormData();
        form.append('file', blobOf(picture));
        form.append('api_key', data.cloudinaryApiKey);
        // The signature belongs to the values that came with it, so the id and the timestamp are
        // passed on as received. A time taken from this device would not match it.
        form.append('public_id', data.public_id);
        form.append('timestamp', String(data.timestamp));
        form.append('signature', data.signature);
        form.append('upload_preset', preset);
        form.append('fileName', Date.now().toLocaleString());
        form.append('cloud_name', data.cloudinaryCloudName);
        return this.http.post<{ secure_url?: string }>(environment.CLOUDINARY_URL, form);
      }),
      timeout(upload.timeLimit),
      map(({ secure_url }) => {
        // An answer without an address becomes an error here, so callers never receive undefined
        // as the address of a picture.
        if (!secure_url) throw new Error('The image service has not kept the picture.');
        return secure_url;
      }),
    );
  }
}
