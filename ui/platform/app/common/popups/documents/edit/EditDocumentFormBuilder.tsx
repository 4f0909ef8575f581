/*
 * Turns a document record into the plain form tree that the edit popup shows. `buildFields`
 * prepares all the fields from the record, the company's policy and what the user may see;
 * `buildForm` then picks the leading fields for the mode, appends the common tail and chooses how
 * the values become a request. `nameAccounts` is exported as well, because its label has to be
 * worked out again when the user picks another type.
 */
import { localize } from '@tovu/i18n';
import { Config } from '@tovu/runtime';
import { ClassicLink } from '../../../../../components/links/ClassicLink';
import { classicHost } from '../../../../../core/navigation/classicHost';
import { buildJsxMessage } from '../../../../../core/text/buildJsxMessage';
import { buildMessage } from '../../../../../core/text/messages';
import { NUMBER_SIGN } from '../../../../../core/text/punctuation';
import { VALIDATION_RULES } from '../../../../../fluentForms/form/VALIDATION_RULES';
import type { FieldModel } from '../../../../../forms/FieldModel';
import { FluentFormBuilder as build } from '../../../../../forms/FluentFormBuilder';
import type { DocumentPolicy } from '../../../../../services/documents/CompanyInfoService';
import type { DocumentRecord } from '../../../../../services/documents/DocumentsApi';
import { EDIT_DOCUMENT_FIELDS as FIELDS } from './editDocumentFields';
import { toDocumentPayload, toSharedPayload } from './toDocumentPayload';
import './texts';

const WIDGET = 'edit_document_widget';
const DOCUMENT_TYPES = 'tovu.program.ui.docupload.UiControl_DocumentTypes';

/** Which parts of the document form the user may see. */
export interface EditDocumentMetadata {
  dataRetentionEnabled?: boolean;
  /** Whether the user can open the screen on which document types are set up. */
  canNavigateTypes?: boolean;
}

/**
 * The categories are suggestions for the category field and not part of the document itself.
 * Entries may be `null`.
 */
interface DocumentFormData extends DocumentRecord {
  categories?: readonly (string | null)[];
}

/** Builds the form for editing one document, or the fields that several documents share. */
export const EditDocumentFormBuilder = {
  buildForm(
    data: DocumentFormData,
    isMassEdit: boolean,
    isSingleEdit: boolean,
    documentCount: number,
    policy: DocumentPolicy | undefined,
    metadata: EditDocumentMetadata,
  ) {
    // All the fields are built in each mode, but those left out of the widget have no effect. That
    // is why the required file doesn't hold up an edit of several documents.
    const fields = buildFields(data, documentCount, policy, metadata);
    const { file, fileDate, displayName } = fields;
    // Several documents get the explaining text and the file date, one document gets file, name
    // and date, and a new one gets file and name without a date. `isSingleEdit` counts only where
    // `isMassEdit` is false.
    const head = isMassEdit
      ? [fields.text, fileDate]
      : [file, displayName, ...(isSingleEdit ? [fileDate] : [])];
    const widget = build
      .newWidget()
      .setName(WIDGET)
      .setFields([...head, ...fields.tail])
      .setOnConvertToPayload(isMassEdit ? toSharedPayload : toDocumentPayload);
    return build.newForm().setWidgets([widget]).toPlainObject();
  },
};

/** The label for the accounts that can download a document. The document's type may define this label. */
export const nameAccounts = (type: DocumentRecord['document_type'], hasCustomFilter = false) => ({
  display_name:
    type?.can_be_downloaded_by ??
    localize(hasCustomFilter ? 'reports.customFilter' : 'core.allAccounts'),
});

function buildFields(
  { attributes, categories = [], ...data }: DocumentFormData,
  documentCount: number,
  policy: DocumentPolicy | undefined,
  { dataRetentionEnabled, canNavigateTypes }: EditDocumentMetadata,
) {
  // A new document has no file name, so its file field starts empty and, being required, makes the
  // user choose a file.
  const { file_name: name, file_size: size } = data;
  // The file is stored by the service, not on this device. File fields show its `display_name`.
  const storedFile = name && { name, size, display_name: name };
  // The order here sets both the order on the form and the number in the label: the first field
  // gets 1, the third 3.
  const extraInfo = [FIELDS.EXTRA_INFO_1, FIELDS.EXTRA_INFO_2, FIELDS.EXTRA_INFO_3] as const;
  // Users may type a category that isn't listed. Empty entries are dropped, so `['Work', null]`
  // offers one option.
  const category = build.newSimpleComboBox({
    allowNew: true,
    maxlength: 128,
    options: categories.flatMap((value) => (value ? { label: value, value } : [])),
  });
  // Sends nothing of the type but its id: `{ id: 3, display_name: 'Licenses' }` becomes `{
  // document_type: { id: 3 } }`. Without an id the key is left out altogether and not sent as an
  // empty value.
  const type = build
    .newEditDocumentLookup()
    .setIsRequired(Boolean(policy?.doctype_required))
    .setOnConvertToPayload((value) => {
      const id = (value as DocumentRecord['document_type'])?.id;
      return id ? { [FIELDS.DOCUMENT_TYPE]: { id } } : {};
    });
  // For reading only. The value is derived from the document's type, so it can't be edited and
  // must stay out of the request.
  const accounts = build
    .newAccountLookup({ contextInfoTooltip: { text: explainAccounts(canNavigateTypes) } })
    .setIsEditable(false)
    .setIsExcludeFromPayload(true);
  const retention = build.newCheckBox({
    contextInfoTooltip: localize('core.applyDataRetentionTooltip'),
  });

  // Fields whose presence depends on the mode have names of their own here; `tail` holds those
  // that all modes show, in their order on the form.
  return {
    text: build
      .newText()
      .setName(FIELDS.TEXT)
      .setIsWide(true)
      .setValue(localize('core.changeDocumentsText', [documentCount])),
    file: prepare(
      build.newFileInput(),
      FIELDS.FILE,
      localize('core.file'),
      storedFile,
    ).setIsRequired(true),
    fileDate: prepare(
      build.newDatePicker(),
      FIELDS.FILE_DATE,
      localize('core.fileDate'),
      data.file_date,
    ),
    displayName: prepare(
      limit(build.newTextInput(), 1024),
      FIELDS.DISPLAY_NAME,
      localize('core.displayName'),
      data.display_name,
    ),
    tail: [
      prepare(
        limit(category, 128),
        FIELDS.CATEGORY,
        localize('core.category'),
        attributes?.category,
      ),
      prepare(
        canNavigateTypes ? type.setClassicLink({ impl: DOCUMENT_TYPES }) : type,
        FIELDS.DOCUMENT_TYPE,
        localize('core.documentType'),
        data.document_type,
      ),
      prepare(
        limit(build.newTextArea(), 4000),
        FIELDS.DESCRIPTION,
        localize('core.description'),
        data.description,
      ).setIsWide(true),
      ...extraInfo.map((field, index) =>
        prepare(
          limit(build.newTextInput(), 512),
          field,
          buildMessage(localize('core.extraInfoN'), `${NUMBER_SIGN}${index + 1}`),
          attributes?.[field],
        ),
      ),
      prepare(
        limit(build.newTextInput(), 512),
        FIELDS.DIRECTORY,
        localize('core.directory'),
        attributes?.directory,
      ),
      prepare(
        accounts,
        FIELDS.CAN_BE_DOWNLOADED_BY_ACCOUNTS,
        localize('core.canBeDownloadedByAccounts'),
        nameAccounts(data.document_type, attributes?.has_custom_filter),
      ),
      ...(dataRetentionEnabled
        ? [
            prepare(
              retention,
              FIELDS.APPLY_DATA_RETENTION,
              localize('core.applyDataRetention'),
              attributes?.apply_data_retention,
            ),
          ]
        : []),
    ],
  };
}

/**
 * Any falsy value becomes `undefined`, so `null`, an empty text and an unticked `false` all start
 * as a field without a value.
 */
const prepare = (field: FieldModel, name: string, label: string, value: unknown) =>
  field
    .setName(name)
    .setLabel(label)
    .setValue(value || undefined);

/**
 * Adds the rule and returns the field, so that the result can go straight into `prepare`.
 */
const limit = (field: FieldModel, max: number) =>
  field.addValidation(VALIDATION_RULES.STRING_VALIDATE_LENGTH({ max }));

/**
 * The explanation contains a link only if the page runs in the blended UX and the user may open
 * the types screen. Otherwise it is plain text, so nobody is led to a screen they can't open.
 */
function explainAccounts(canNavigateTypes = false) {
  if (!Config.isBlendedUX || !canNavigateTypes) return localize('core.filterNotSupported');
  return buildJsxMessage(
    localize('core.documentAttributes.filterNotSupportedWithLink'),
    <ClassicLink uri={classicHost.getUiControlLink({ impl: DOCUMENT_TYPES })} linkClass="c-link">
      {localize('core.documentAttributes.documentTypes')}
    </ClassicLink>,
  );
}
