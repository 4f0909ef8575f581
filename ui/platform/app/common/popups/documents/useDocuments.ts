import { localize } from '@tovu/i18n';
import { useEffect, useRef, useState } from 'react';
import type { ChosenDocument } from '../../../../components/files/ChosenDocumentsProps';
import { Modal } from '../../../../components/modals/Modal';
import { newestOnly } from '../../../../core/async/newestOnly';
import { explainFailure } from '../../../../core/http/explainFailure';
import { useEvent } from '../../../../core/react/hooks/commonHooks';
import { buildMessage } from '../../../../core/text/messages';
import { joinLabel } from '../../../../core/text/punctuation';
import type { DocumentTypes } from '../../../../services/documents/DocumentTypesService';
import type {
  UploadedDocuments,
  UploadedFileRecord,
} from '../../../../services/documents/uploadedFiles';
import { DocumentsSyncService } from './DocumentsSyncService';
import { sortDocuments } from './sortDocuments';
import '../../../../components/files/texts';
import './texts';

type Id = UploadedFileRecord['id'];

interface DocumentsSource {
  getDocuments: () => Promise<UploadedDocuments>;
  /** `undefined` where the user can't select document types. */
  getTypes?: () => Promise<DocumentTypes>;
  uploadFile: (entry: ChosenDocument) => Promise<unknown>;
  deleteDocument: (id: Id, document: UploadedFileRecord) => Promise<unknown>;
  /** Called with the number of documents after each change. */
  updateCounter?: (count: number) => void;
}

interface Loaded {
  documents: readonly UploadedFileRecord[];
  canCreate: boolean;
  types?: DocumentTypes;
}

/** The messages about the result of the latest change to the documents. */
interface Outcome {
  successMessage?: string;
  errors: readonly string[];
}

const NOTHING: Outcome = { errors: [] };

/** Loads the documents of a record, and changes them. All lists on the page stay in sync. */
export function useDocuments(source: DocumentsSource) {
  const [loaded, setLoaded] = useState<Loaded>();
  const [failure, setFailure] = useState<readonly string[]>();
  const [outcome, setOutcome] = useState(NOTHING);
  const [newest] = useState(newestOnly);
  const self = useRef({}).current;
  /** The latest documents, for changes that arrive before the next render. */
  const current = useRef(loaded);
  const show = (next: Loaded) => {
    current.current = next;
    setLoaded(next);
  };

  /** Resolves with the latest documents, or with `undefined` if a later request has replaced this one. */
  const read = async () => {
    const { getDocuments, getTypes } = source;
    const answer = await newest(Promise.all([getDocuments(), getTypes?.()]));
    if (!answer) return undefined;
    const [{ documents, canCreate }, types] = answer.answer;
    // Drops empty entries of the response, which would prevent the other documents from being shown.
    const sorted = sortDocuments((documents ?? []).filter(Boolean));
    show({ documents: sorted, canCreate: canCreate ?? true, types });
    return sorted;
  };
  const load = useEvent(async () => {
    setFailure(undefined);
    try {
      await read();
    } catch (error) {
      console.error(error);
      setFailure(explainFailure(error));
    }
  });
  useEffect(() => {
    load();
    DocumentsSyncService.subscribe(self, load);
    return () => {
      DocumentsSyncService.unsubscribe(self);
      newest.cancel();
    };
  }, [load, newest, self]);

  const remove = async (id: Id, document: UploadedFileRecord) => {
    const endProgress = Modal.progress({ title: localize('core.fileDeletionInProgress') });
    try {
      await source.deleteDocument(id, document);
      if (current.current) {
        const documents = current.current.documents.filter((other) => other.id !== id);
        show({ ...current.current, documents });
        source.updateCounter?.(documents.length);
      }
      setOutcome({ successMessage: localize('core.deletionSuccessfull'), errors: [] });
      DocumentsSyncService.publish(self);
    } catch (error) {
      // Logs the error, which the user has seen. Reads the documents again, as the deletion may have worked.
      console.error(error);
      const documents = await read().catch(() => undefined);
      if (documents) source.updateCounter?.(documents.length);
    } finally {
      endProgress();
    }
  };

  return {
    loaded,
    failure,
    outcome,
    load,
    /** Returns `undefined` until the documents are loaded. */
    countDocuments: () => current.current?.documents.length,
    /** Reloads the other lists of documents on the page. */
    publish: () => DocumentsSyncService.publish(self),
    dismissSuccess: () => setOutcome(({ errors }) => ({ errors })),

    /** Uploads all files at once, and returns those that have failed. */
    async upload(entries: readonly ChosenDocument[]) {
      setOutcome(NOTHING);
      const endProgress = Modal.progress({ title: localize('core.uploading') });
      const results = await Promise.allSettled(entries.map(source.uploadFile));
      const errors = results.flatMap((result, position) =>
        result.status === 'rejected' ? explainUpload(result.reason, entries[position]) : [],
      );
      const failed = entries.filter((_, position) => results[position]?.status === 'rejected');
      const isAnyThere = failed.length < entries.length;
      if (isAnyThere) {
        try {
          const documents = await read();
          if (documents) source.updateCounter?.(documents.length);
        } catch (error) {
          errors.push(...explainFailure(error));
        }
        DocumentsSyncService.publish(self);
      }
      endProgress();
      const success = failed.length ? 'core.othersUploaded' : 'core.uploadSuccessfull';
      const successMessage = isAnyThere ? localize(success) : undefined;
      setOutcome({ successMessage, errors });
      return { failed, isComplete: errors.length === 0 };
    },

    askToDelete(id: Id, document: UploadedFileRecord) {
      setOutcome(NOTHING);
      Modal.delete({
        title: localize('core.titleOfDeleteDocumentPopup'),
        content: buildMessage(localize('core.deleteValueConfirmation'), document.display_name),
        onOk: () => remove(id, document),
      });
    },
  };
}

/** Names the file in each message, since several files can fail for different reasons. */
const explainUpload = (reason: unknown, entry?: ChosenDocument) =>
  explainFailure(reason, localize('core.theFileWasRejected')).map((message) =>
    joinLabel(entry?.file.name, message),
  );
