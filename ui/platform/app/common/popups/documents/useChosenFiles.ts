import { useRef, useState } from 'react';
import type {
  ChosenDocument,
  ChosenDocumentField,
  ChosenDocumentsProps,
} from '../../../../components/files/ChosenDocumentsProps';
import { type FileChoice, listFiles } from '../../../../components/files/files';
import type { FormError } from '../../../../components/messages/FormError';
import { useEvent } from '../../../../core/react/hooks/commonHooks';
import { validateFileExtension } from './validateFileExtension';

interface ChoiceRules {
  maxNumFilesAllowed: number;
  /** The accepted extensions, in lower case and without a dot. An empty list accepts nearly all files. */
  customAcceptedExtensions: readonly string[];
  /** The document type of each added file until the user selects another one. */
  defaultDocumentType?: ChosenDocument['fileDocumentType'];
}

/** Holds the files that are waiting to be uploaded, with the details that the user has entered. */
export function useChosenFiles({
  maxNumFilesAllowed,
  customAcceptedExtensions,
  defaultDocumentType = '',
}: ChoiceRules) {
  const [files, setFiles] = useState<readonly ChosenDocument[]>([]);
  const [customErrors, setCustomErrors] = useState<readonly FormError[]>([]);
  const [isCut, setIsCut] = useState(false);
  /** The latest files to upload, for changes that arrive before the next render. */
  const newest = useRef(files);
  const change = (next: readonly ChosenDocument[], errors: readonly FormError[] = []) => {
    newest.current = next;
    setFiles(next);
    setCustomErrors(errors);
  };

  const toEntry = (file: File): ChosenDocument => ({
    file,
    fileDisplayName: file.name,
    fileDocumentType: defaultDocumentType,
  });

  const add = useEvent((choice: FileChoice) => {
    const chosen = listFiles(choice);
    const taken = chosen.slice(0, Math.max(0, maxNumFilesAllowed - newest.current.length));
    if (taken.length < chosen.length) setIsCut(true);
    const checked = taken.map((file) => ({
      file,
      error: validateFileExtension(file, customAcceptedExtensions).error,
    }));
    const accepted = checked.filter(({ error }) => !error).map(({ file }) => toEntry(file));
    change(
      [...newest.current, ...accepted],
      checked.flatMap(({ error }) => error ?? []),
    );
  });

  const handlers: Pick<
    ChosenDocumentsProps,
    'handleSingleFileChange' | 'handleRemoveUploadedFileClick' | 'handleFilePropertyChange'
  > = {
    handleSingleFileChange(choice, _name, position) {
      const [file] = listFiles(choice);
      if (!file) return;
      const { error } = validateFileExtension(file, customAcceptedExtensions);
      if (error) setCustomErrors([error]);
      else change(newest.current.with(position, toEntry(file)));
    },
    handleRemoveUploadedFileClick: (position) => change(newest.current.toSpliced(position, 1)),
    handleFilePropertyChange(value, name, position) {
      const entry = newest.current[position];
      if (entry) change(newest.current.with(position, { ...entry, [readProperty(name)]: value }));
    },
  };

  return {
    files,
    customErrors,
    isCut,
    add,
    handlers,
    /** Keeps only the files that are still to be uploaded. */
    keep(remaining: readonly ChosenDocument[]) {
      change(remaining);
      setIsCut(false);
    },
  };
}

const readProperty = (name?: ChosenDocumentField) => name?.split('_')[0] ?? '';
