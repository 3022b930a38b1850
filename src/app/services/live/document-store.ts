import { Service } from '@angular/core';

import { environment } from '../../../environments/environment';
import { latePart } from '../../helpers/late-part';

export interface StoredDocument<Content> {
  readonly key: string;
  readonly document: Content;
}

/** Documents in collections, each named by its path: "live-sales/ID/chat". */
@Service({ factory: () => (environment.firebaseConfig.projectId ? new Firestore() : new DocumentServer()) })
export abstract class DocumentStore {
  /** Stores a document. One with the same key is replaced. */
  abstract write(collection: string, key: string, document: object): Promise<void>;
  /**
   * Delivers all documents in the order of their keys, at once and after each change. Call the function that comes back to stop.
   */
  abstract watch<Content>(collection: string, deliver: (documents: StoredDocument<Content>[]) => void): () => void;
}

class Firestore extends DocumentStore {
  private readonly opened = latePart(() => Promise.all([import('firebase/app'), import('firebase/firestore')])).then(
    ([{ initializeApp }, firestore]) => {
      const settings = { ignoreUndefinedProperties: true };
      const database = firestore.initializeFirestore(initializeApp(environment.firebaseConfig), settings);
      return { ...firestore, database };
    },
  );

  async write(collection: string, key: string, document: object): Promise<void> {
    const { database, doc, setDoc } = await this.opened;
    await setDoc(doc(database, collection, key), document);
  }

  watch<Content>(path: string, deliver: (documents: StoredDocument<Content>[]) => void): () => void {
    const report = (failure: unknown) => console.error(`${path} can't be watched:`, failure);
    const watching = this.opened.then(({ database, collection, onSnapshot }) =>
      onSnapshot(
        collection(database, path),
        ({ docs }) => deliver(docs.map((found) => ({ key: found.id, document: found.data() as Content }))),
        report,
      ),
    );
    watching.catch(report);
    return () => void watching.then((end) => end());
  }
}

/** For those without a Firebase project, a plain server: PUT stores a document, GET streams a collection. */
class DocumentServer extends DocumentStore {
  async write(collection: string, key: string, document: object): Promise<void> {
    const address = `${environment.documentsUrl}/${collection}/${key}`;
    const { ok, statusText } = await fetch(address, { method: 'PUT', body: JSON.stringify(document) });
    if (!ok) throw new Error(statusText);
  }

  watch<Content>(collection: string, deliver: (documents: StoredDocument<Content>[]) => void): () => void {
    const stream = new EventSource(`${environment.documentsUrl}/${collection}`);
    stream.onmessage = ({ data }: MessageEvent<string>) => deliver(JSON.parse(data) as StoredDocument<Content>[]);
    return () => stream.close();
  }
}
