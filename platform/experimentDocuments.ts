import { keyValueStore } from './keyValueStore'
import { RemoteDocument } from './remoteDocument'

type RawDocument = Readonly<Record<string, unknown>>

export interface DocumentSource {
  /** The document's raw values, or nothing when there is none of this name. Fails without an answer in time. */
  getDocument(id: string): Promise<RawDocument | undefined>
}

export const experimentDocuments: DocumentSource = {
  getDocument: (id) => new RemoteDocument(`config/experiments/${id}.json`, keyValueStore).get(),
}
