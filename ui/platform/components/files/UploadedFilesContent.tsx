/*
 * Puts together a page section of messages, an upload form, the stored documents, custom content
 * and an upload button. It keeps no documents or files itself: both come from the owner, and each
 * change goes back through a callback. The main component passes its remaining props to Messages,
 * UploadDocumentsForm and Documents, which pick what they need. `isAllowUpload` decides whether
 * the form is there, and with it the messages about choosing files and the upload button.
 */
import { localize } from '@tovu/i18n';
import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { findSlot } from '../../core/react/slots';
import { scrollIntoViewAnimated } from '../../core/scrolling/Scroll';
import type { UploadedFileRecord } from '../../services/documents/uploadedFiles';
import { StyledButton } from '../buttons/StyledButton';
import { ShowMoreGroup } from '../display/ShowMoreGroup';
import { Spinner } from '../display/Spinner';
import { Form } from '../formControls/control/Form';
import { InlineMessages } from '../messages/InlineMessages';
import { UploadDocumentsForm, type UploadDocumentsFormProps } from './UploadDocumentsForm';
import { getContentLink, UploadedFile, type UploadedFileProps } from './UploadedFile';
import '../icons/glyphStyles';
import './UploadedFilesContent.css';
import './texts';

/** How many documents are shown until the user asks for the rest. */
const FIRST_SHOWN = 2;

interface MessageProps {
  infoMessage?: ReactNode;
  warningMessage?: ReactNode;
  successMessage?: ReactNode;
  onSuccessMessageDismiss?: () => void;
  /**
   * The keys become React keys, so they have to be unique within the list.
   */
  errors?: readonly { key: string; message: ReactNode }[];
  /** The incomplete list of identity documents: "ListA" or "ListBC". Only read while `isError` is set. */
  listType?: string;
  isError?: boolean;
  /**
   * Only its length is read, to decide whether `setCustomErrorsMessage` is called for the text.
   */
  customErrors?: readonly unknown[];
  /** Returns the message that says how many files are allowed. */
  setMaxFilesAllowedMessage?: () => ReactNode;
  /**
   * Returns what is to be rendered, in spite of its name. It runs during rendering, so it must not
   * set state.
   */
  setMaxFilesLimitWarning?: () => ReactNode;
  setCustomErrorsMessage?: () => ReactNode;
}

/**
 * The props of all parts are on one level, so the owner passes them to this component without
 * nesting.
 */
export interface UploadedFilesContentProps
  extends MessageProps,
    UploadDocumentsFormProps,
    Pick<
      UploadedFileProps,
      | 'isCanEditDocument'
      | 'isDocumentTypeDisplayed'
      | 'isPreviewVisible'
      | 'onEditDocument'
      | 'onSelectionChange'
    > {
  isLoading?: boolean;
  documents?: readonly UploadedFileRecord[];
  /** Whether each document has a checkbox, with which the user selects documents to attach. */
  isAttachmentEnable?: boolean;
  onDocumentDelete?: UploadedFileProps['onDeleteUploadedDocument'];
  /**
   * If false, Delete is disabled once a single document is left. Counts as true if omitted.
   */
  canLastDocumentBeDeleted?: boolean;
  isShowMoreEnabled?: boolean;
  isAllowUpload?: boolean;
  /**
   * The upload button needs this and at least one chosen file.
   */
  isUploadFormValid?: boolean;
  /** Whether the popup around the component has the button that uploads. */
  isPopupFlow?: boolean;
  uploadButtonTrackingId?: string;
  handleUploadClick?: () => void;
  /** A `UploadedFilesContent.Custom` among the children is rendered below the documents. */
  children?: ReactNode;
  ref?: Ref<{ scrollToTop(): void }>;
}

/**
 * Renders its children as they are. It serves as a marker by which `findSlot` recognizes the
 * custom content among the children.
 */
export const UploadedFilesCustomContent = ({ children }: { children?: ReactNode }) => children;

/** A record's documents, and a form to add more. Callbacks upload, change and delete documents. */
export function UploadedFilesContent({
  isLoading,
  documents = [],
  isAllowUpload = false,
  isDocDisplayNameVisible = true,
  isPopupFlow,
  children,
  ref,
  ...props
}: UploadedFilesContentProps) {
  const wrapper = useRef<HTMLDivElement>(null);
  // The owner gets this one method instead of the element. The element is looked up at the time of
  // the call, so the handle doesn't hold on to an old one.
  useImperativeHandle(ref, () => ({ scrollToTop: () => scrollIntoViewAnimated(wrapper.current) }));
  const surface = useBackgroundModifiers();
  // Has to stay below the hooks: React requires the same hooks in each render, and `isLoading`
  // changes between renders.
  if (isLoading) return <Spinner />;

  const hasDocuments = documents.length > 0;
  // The note about missing documents needs an empty list and no upload form; where files can be
  // added, an empty list renders nothing. The upload button is left out for read-only use and in a
  // popup that has its own.
  return (
    <div ref={wrapper} className={classNames('c-upload-documents-wrapper', surface)}>
      <Messages {...props} isAllowUpload={isAllowUpload} />
      {isAllowUpload && (
        <UploadDocumentsForm
          {...props}
          isDocDisplayNameVisible={isDocDisplayNameVisible}
          hasDocuments={hasDocuments}
        />
      )}
      <Form
        className={classNames('c-uploaded-files-popup__form', !isAllowUpload && 'm-no-upload-form')}
      >
        <div className="controls width100">
          {hasDocuments && (
            <div className="c-uploaded-files-popup__file-list">
              <Documents {...props} documents={documents} />
            </div>
          )}
          {!hasDocuments && !isAllowUpload && (
            <div className="c-uploaded-files-popup__file-list" data-test="no-data">
              {localize('core.noDocumentsToDisplay')}
            </div>
          )}
          <div className="c-uploaded-files-popup__custom-content">
            {findSlot(children, UploadedFilesCustomContent)}
          </div>
        </div>
      </Form>
      {!props.isReadOnly && !isPopupFlow && isAllowUpload && (
        <div className="c-uploaded-files-popup__upload-btn">
          <StyledButton
            label={localize('core.upload')}
            disabled={!props.isUploadFormValid || !props.files?.length}
            trackingId={props.uploadButtonTrackingId}
            onClick={props.handleUploadClick}
          />
        </div>
      )}
    </div>
  );
}
// Lets owners write the marker as `UploadedFilesContent.Custom` without another import.
UploadedFilesContent.Custom = UploadedFilesCustomContent;

/**
 * The warning and the two messages about file limits concern choosing files, so they depend on
 * `isAllowUpload`. Information, success and errors appear without the form too, since they can be
 * about the stored documents.
 */
function Messages({ isAllowUpload, ...props }: MessageProps & { isAllowUpload: boolean }) {
  const { infoMessage, warningMessage, successMessage, errors = [], isError, listType } = props;
  return (
    <InlineMessages>
      {infoMessage && <InlineMessages.Info>{infoMessage}</InlineMessages.Info>}
      {isAllowUpload && warningMessage && (
        <InlineMessages.Warning>{warningMessage}</InlineMessages.Warning>
      )}
      {isAllowUpload && props.setMaxFilesAllowedMessage?.()}
      {isAllowUpload && props.setMaxFilesLimitWarning?.()}
      {props.customErrors?.length ? props.setCustomErrorsMessage?.() : null}
      {successMessage && (
        <InlineMessages.Success onDismiss={props.onSuccessMessageDismiss}>
          {successMessage}
        </InlineMessages.Success>
      )}
      {errors.map(({ key, message }) => (
        <InlineMessages.Error key={key}>{message}</InlineMessages.Error>
      ))}
      {isError && listType === 'ListA' && (
        <InlineMessages.Error>{localize('core.ListA')}</InlineMessages.Error>
      )}
      {isError && listType === 'ListBC' && (
        <InlineMessages.Error>{localize('core.ListBC')}</InlineMessages.Error>
      )}
    </InlineMessages>
  );
}

/**
 * Builds a row for each document first and decides afterwards how many to show, so the rules for a
 * row are the same for visible and hidden ones.
 */
function Documents({
  documents,
  canLastDocumentBeDeleted = true,
  isShowMoreEnabled = true,
  isAttachmentEnable,
  onDocumentDelete,
  ...props
}: UploadedFilesContentProps & { documents: readonly UploadedFileRecord[] }) {
  // A document without a readable address counts as one whose download is disabled, so its name is
  // plain text and not a link that leads nowhere. The check for the last document counts the whole
  // list, including rows that aren't visible yet.
  const rows = documents.map((document) => (
    <UploadedFile
      key={document.id}
      file={document}
      isReadOnly={props.isReadOnly}
      isFileSelect={isAttachmentEnable}
      isCanEditDocument={props.isCanEditDocument}
      isDocumentTypeDisplayed={props.isDocumentTypeDisplayed}
      isDownloadDisabled={document.isDownloadDisabled || !getContentLink(document)}
      isDeletionDisabled={!canLastDocumentBeDeleted && documents.length <= 1}
      isPreviewVisible={props.isPreviewVisible}
      onDeleteUploadedDocument={onDocumentDelete}
      onSelectionChange={props.onSelectionChange}
      onEditDocument={props.onEditDocument}
    />
  ));
  // Up to two documents there would be nothing to reveal, so the rows are returned without the
  // group.
  if (!isShowMoreEnabled || documents.length <= FIRST_SHOWN) return rows;
  // The expanded group is the complete list, not just the remainder. With three documents the
  // initial group has two rows and the expanded one three, so the button offers 1 more.
  return (
    <ShowMoreGroup
      isShowMoreAlignedWithText
      itemsToShow={rows}
      prepareGroups={(items) => ({
        initialGroup: items.slice(0, FIRST_SHOWN),
        numberOfInitialItems: FIRST_SHOWN,
        expandedGroup: items,
        numberOfExpandedItems: items.length,
      })}
    />
  );
}
