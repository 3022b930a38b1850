import { inject, Service } from '@angular/core';

import { isReadableDocument } from '../../helpers/live/readable';
import {
  LiveSaleDocument,
  LiveSaleDocumentChange,
  LiveSaleDocumentRequest,
  NewLiveSaleDocument,
} from '../../models/live-sale-document.model';
import { DocumentStore } from './document-store';

type Callback = (changes: LiveSaleDocumentChange[]) => void;

/** The chat and the events of live screens that use documents instead of a chat socket. */
@Service()
export class FireStoreLiveSale {
  private readonly store = inject(DocumentStore);
  private written = 0;

  /** Stores a document without waiting for it. If that is refused, nobody is told. */
  addDocumentWithoutCallback(request: NewLiveSaleDocument): void {
    void this.write(request);
  }

  /** Stores the document, then watches its collection. */
  addDocument(request: NewLiveSaleDocument, callback: Callback): void {
    void this.write(request).then((stored) => stored && this.trackChanges(request, callback));
  }

  /**
   * Delivers the whole collection in the order of writing, at once and after each change. Callers have to skip the keys that they
   * know. Call the function that comes back to stop: otherwise it goes on as long as the app.
   */
  trackChanges(request: LiveSaleDocumentRequest, callback: Callback): () => void {
    const firstSeen = new Map<string, string>();
    return this.store.watch<LiveSaleDocument>(pathOf(request), (documents) =>
      callback(
        documents.filter(isReadable).map(({ key, document }) => {
          const content = JSON.stringify(document);
          if (!firstSeen.has(key)) firstSeen.set(key, content);
          return { type: firstSeen.get(key) === content ? 'added' : 'modified', key, document };
        }),
      ),
    );
  }

  trackFutureChanges(request: LiveSaleDocumentRequest, callback: Callback): () => void {
    return this.trackChanges(request, callback);
  }

  private async write(request: NewLiveSaleDocument): Promise<boolean> {
    const path = pathOf(request);
    try {
      await this.store.write(path, this.keyFor(request.document), request.document);
      console.log(`Stored in ${path}.`);
      return true;
    } catch (failure) {
      console.error(`Not stored in ${path}:`, failure);
      return false;
    }
  }

  /**
   * The key is the time of writing with a fraction, since two documents of the same millisecond would replace each other. The
   * fraction begins with a number that this device counts up, and ends with random digits, which differ between devices.
   */
  private keyFor({ createdAt }: LiveSaleDocument): string {
    const order = String(++this.written).padStart(6, '0');
    return `${createdAt}.${order}${Math.random().toFixed(9).slice(2)}`;
  }
}

const isReadable = ({ document }: { document: unknown }) => isReadableDocument(document);

const pathOf = ({ sessionId, collection }: LiveSaleDocumentRequest) =>
  `live-sales/${encodeURIComponent(sessionId)}/${collection}`;
