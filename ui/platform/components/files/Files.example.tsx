/*
 * Shows the file components in typical states, with React state in the place of an owner that
 * would keep the data. Where an example can change, it passes its state down as a prop and stores
 * what the callback reports, which renders the component with the new value. The exported
 * functions take no props, so each can be rendered by itself. Chooser and the sample records
 * LICENSE and CONTRACT are shared by several of them.
 */
import { useState } from 'react';
import type { UploadedFileRecord } from '../../services/documents/uploadedFiles';
import { FormControl } from '../formControls/control/FormControl';
import type { ChosenDocument } from './ChosenDocumentsProps';
import { FileControl } from './FileControl';
import { FileField } from './FileField';
import { FileInput, type FileInputProps } from './FileInput';
import { FileInputControl } from './FileInputControl';
import { FileUpload } from './FileUpload';
import { type FileChoice, listFiles } from './files';
import { UploadedFile } from './UploadedFile';
import { UploadedFilesContent } from './UploadedFilesContent';

function Chooser(props: FileInputProps) {
  // The `value` prop is just the initial state, so a later change of the prop has no effect.
  // `value` and `onChange` follow the spread in the JSX and so win over whatever `props` contains.
  const [choice, setChoice] = useState<FileChoice>(props.value);
  return <FileInput {...props} value={choice} onChange={setChoice} />;
}

/**
 * The sample files have a name but no content, since nothing is uploaded here.
 */
export const Choosing = () => (
  <div style={{ display: 'grid', gap: 20 }}>
    <Chooser label="Work order" required fileType="application/pdf" />
    <Chooser
      label="Receipts"
      isMultiple
      value={[new File([], 'Taxi to the yard, 14 March.pdf'), new File([], 'Dinner.jpg')]}
    />
    <Chooser label="Signed by both sides" disabled />
    <Chooser isHideLabel isFileSelected buttonLabel="Upload a new one" />
  </div>
);

/** Chooses from the user's cloud drive: any files, or a sheet that stays there. */
export function FromCloudDrive() {
  // The type is derived from the `file` prop of FileUpload, so this state can hold whatever that
  // prop accepts. It starts undefined, with no sheet chosen.
  const [sheet, setSheet] = useState<Parameters<typeof FileUpload>[0]['file']>();
  return (
    <div style={{ display: 'grid', gap: 20 }}>
      <Chooser
        label="Receipts"
        isMultiple
        googleSheetsToken="sandbox"
        isUserAuthenticatedWithGoogle
      />
      <FileUpload
        uploadType={FileUpload.UPLOAD_MODES.GOOGLE_SHEET_FILE}
        googleSheetsToken="sandbox"
        buttonLabel="Choose a sheet"
        file={sheet}
        onChangeFile={setSheet}
      />
    </div>
  );
}

/**
 * Both fields are required and get no value. `displayErrors` is set once on the FormControl around
 * them, not on each field.
 */
export const Missing = () => (
  <FormControl displayErrors>
    <div style={{ display: 'grid', gap: 20 }}>
      <FileInputControl label="Work order" required />
      <FileControl label="Site plan" required />
    </div>
  </FormControl>
);

/** A link to a stored file, which the page can replace or delete. */
export function Stored() {
  // One address drives the whole field: deletion sets it to undefined, which takes away `fileUrl`
  // and `deleteUrl` together. An upload sets a fixed new address, whichever file was chosen.
  const [url, setUrl] = useState<string | undefined>('https://files.example/7');
  return (
    <FileField
      label="Site plan"
      fileUrl={url}
      fileName="Yard 7, north side.pdf"
      deleteUrl={url}
      deleteHandler={() => setUrl(undefined)}
      uploadHandler={() => setUrl('https://files.example/8')}
    />
  );
}

const LINK = 'https://files.example/42';
/**
 * `content_rw` lets the document be opened and edited, and `delete` lets it be deleted.
 */
const LICENSE: UploadedFileRecord = {
  id: 1,
  display_name: 'Crane license, up to 60 t',
  file_name: 'license.PDF',
  file_size: 1_482_000,
  created_at: '2027-03-02T08:12:00Z',
  created_by: { display_name: 'Ioana Pătrașcu' },
  document_type: { display_name: 'Certificate' },
  expires_on: '2029-03-01',
  _links: { content_rw: LINK, delete: LINK },
};
/**
 * With `content_r` alone the document can be opened, but neither edited nor deleted. It has no
 * `created_by`, so its row has no line with date and author.
 */
const CONTRACT: UploadedFileRecord = {
  id: 2,
  display_name: 'Contract',
  file_name: 'contract.docx',
  file_size: 48_200,
  _links: { content_r: LINK },
};

/**
 * The third row reuses LICENSE, whose links would permit changes, to show that `isReadOnly`
 * withholds them all the same.
 */
export const Documents = () => (
  <div style={{ display: 'grid', gap: 20 }}>
    <UploadedFile file={LICENSE} isCanEditDocument isDocumentTypeDisplayed />
    <UploadedFile file={CONTRACT} />
    <UploadedFile file={{ ...LICENSE, checked: true }} isFileSelect isReadOnly isDownloadDisabled />
  </div>
);

/** Uploads a file once it is chosen. The simulated service of the examples refuses more than 5 MB. */
export function OneDocument() {
  const [file, setFile] = useState<Parameters<typeof FileUpload>[0]['file']>();
  return (
    <FileUpload
      file={file}
      fileUploadPayload={{ id: 1001, type: 'GENERAL', isReturnErrors: true }}
      onChangeFile={setFile}
    />
  );
}

const TYPES = [
  { id: 1, display_name: 'Certificate' },
  { id: 2, display_name: 'Contract' },
];

/**
 * Keeps two separate lists: files still to be uploaded are addressed by their position, stored
 * documents by their id.
 */
export function ManyDocuments() {
  // The callbacks build new arrays instead of changing this one, because React skips rendering
  // when it gets the same array again. If a replacement turns out empty, the old file stays; what
  // was entered for it is kept in either case.
  const [files, setFiles] = useState<ChosenDocument[]>([
    { file: new File([], 'passport.jpg'), fileDisplayName: 'Passport' },
  ]);
  // The copy of LICENSE needs an id of its own, as ids are the rows' keys and what the deletion
  // filter compares. Three documents are one more than the list shows at first.
  const [documents, setDocuments] = useState([LICENSE, CONTRACT, { ...LICENSE, id: 3 }]);
  // Starts true, so with the one file above the upload button is enabled until the form reports
  // something else.
  const [isValid, setIsValid] = useState(true);
  return (
    <UploadedFilesContent
      infoMessage="Up to five files at once."
      isAllowUpload
      isDocTypeFieldVisible
      isDocumentTypeRequired
      isShowDescription
      isCanEmployeeView
      documentTypes={TYPES}
      documents={documents}
      files={files}
      isUploadFormValid={isValid}
      handleFormChange={setIsValid}
      onDocumentDelete={(id) => setDocuments(documents.filter((document) => document.id !== id))}
      onMultipleFilesSelection={(choice) =>
        setFiles([...files, ...listFiles(choice).map((file) => ({ file }))])
      }
      handleSingleFileChange={(choice, _name, position) =>
        setFiles(
          files.map((old, index) =>
            index === position ? { ...old, file: listFiles(choice)[0] ?? old.file } : old,
          ),
        )
      }
      handleRemoveUploadedFileClick={(position) => setFiles(files.toSpliced(position, 1))}
      handleFilePropertyChange={(value, name = 'description_0', position) => {
        // A field's name is the property and the file's position: "fileDisplayName_1" splits into
        // "fileDisplayName" and "1", and the first part is the property to set. A call without a
        // name changes `description`.
        const property = name.split('_')[0] ?? '';
        setFiles(
          files.map((old, index) => (index === position ? { ...old, [property]: value } : old)),
        );
      }}
    />
  );
}
