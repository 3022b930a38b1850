/*
 * Runs FireStoreLiveSale on a store in memory and checks the order and the type of the changes
 * that it delivers. The store calls its watcher within write, before the promise settles, so the
 * latest delivery can be read straight after a call that nobody awaits.
 */
import { TestBed } from '@angular/core/testing';

import { LiveSaleDocumentChange } from '../../models/live-sale-document.model';
import { DocumentStore, StoredDocument } from './document-store';
import { FireStoreLiveSale } from './fire-store-live-sale';

/** Replaces what has the same key and orders by key, as the real store does. */
class MemoryStore extends DocumentStore {
  readonly documents = new Map<string, object>();
  /**
   * Does nothing until watch replaces it, so earlier writes are only stored. It holds one watcher:
   * a second would displace the first.
   */
  private deliver: () => void = () => undefined;

  write(_collection: string, key: string, document: object): Promise<void> {
    this.documents.set(key, document);
    this.deliver();
    return Promise.resolve();
  }

  watch<Content>(_collection: string, deliver: (documents: StoredDocument<Content>[]) => void): () => void {
    // Keys are compared as text. A bare time is the beginning of the same time with a fraction, so
    // it comes first.
    this.deliver = () =>
      deliver([...this.documents.keys()].sort().map((key) => ({ key, document: this.documents.get(key) as Content })));
    this.deliver();
    return () => undefined;
  }
}

describe('FireStoreLiveSale', () => {
  const chat = { sessionId: 'stream-1', collection: 'chat' } as const;
  const store = new MemoryStore();
  let latest: LiveSaleDocumentChange[] = [];
  const shown = () => latest.map(({ type, document }) => `${type} ${document.message ?? ''}`);

  it('keeps all documents of one millisecond, in the order of writing', async () => {
    vi.spyOn(console, 'log').mockReturnValue();
    TestBed.configureTestingModule({ providers: [{ provide: DocumentStore, useValue: store }] });
    const liveSale = TestBed.inject(FireStoreLiveSale);
    // Other apps that write to the collection use the time alone as the key.
    await store.write('', '1767225600001', { message: 'later' });
    await store.write('', '1767225600000', { message: 'host' });

    liveSale.trackFutureChanges(chat, (changes) => (latest = changes));
    // Eleven documents bring the counter to two digits. Padded, 000002 sorts before 000010;
    // without the zeros, 10 would come before 2.
    for (let at = 1; at <= 11; at++) {
      const document = { createdAt: '1767225600000', message: String(at) };
      liveSale.addDocumentWithoutCallback({ ...chat, document });
    }
    const own = Array.from({ length: 11 }, (_, at) => `added ${String(at + 1)}`);
    expect(shown()).toEqual(['added host', ...own, 'added later']);

    await store.write('', '1767225600000', { message: 'host, corrected' });
    // The key was first seen with other content, so its type is now "modified". Document 1 is
    // unchanged and is delivered as "added" again.
    expect(shown().slice(0, 2)).toEqual(['modified host, corrected', 'added 1']);
  });
});
