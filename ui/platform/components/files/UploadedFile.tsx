/*
 * Renders a stored document as a row with an optional checkbox, a link to its content, its details
 * and its actions. The links in the record say what the user may do, and the props can narrow that
 * further. FileActions gets the permitted actions from `listActions` and chooses between a button
 * and a menu. Nothing is changed here: selection, editing and deletion are reported to the owner,
 * and only the preview is opened directly, with its component loaded at the click.
 */
import { localize } from '@tovu/i18n';
import { fDateUtc, formatToUserDate } from '../../core/dates/userDates';
import { ExternalLinkOpener } from '../../core/device/ExternalLinkOpener';
import { classNames } from '../../core/dom/domUtils';
import { isSafeAddress } from '../../core/dom/safeAddress';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { joinLabel, withColon } from '../../core/text/punctuation';
import { loadPart } from '../../runtime/loaders/loadPart';
import type { UploadedFileRecord } from '../../services/documents/uploadedFiles';
import { formatFileSize } from '../../services/files/fileDescriptions';
import { Button } from '../buttons/Button';
import { IconButton } from '../buttons/IconButton';
import { ExternalLink } from '../links/ExternalLink';
import { ActionsPopover } from '../popovers/menus/ActionsPopover';
import { ViewPopupService } from '../popups/ViewPopupService';
import { CheckBox } from '../selection/CheckBox';
import { filePreviewSlot, getPreviewFileExtension, isFilePreviewable } from './filePreviewSlot';
import '../buttons/texts';
import '../icons/glyphStyles';
import './UploadedFile.css';
import './texts';

/** The fields of a document that are rendered. Documents from other services may have no size. */
type Document = Omit<UploadedFileRecord, 'id' | 'file_size'> & {
  id: string | number;
  file_size?: number;
};

/**
 * Generic, so that the callbacks return the owner's own kind of record, with its type of id, and
 * not just the fields that are read here.
 */
export interface UploadedFileProps<Record extends Document = UploadedFileRecord> {
  file: Record;
  /**
   * Removes Edit and Delete. Preview isn't affected.
   */
  isReadOnly?: boolean;
  /** Whether the document has a checkbox. */
  isFileSelect?: boolean;
  isCanEditDocument?: boolean;
  /**
   * The type is rendered together with the author, so a document without `created_by` doesn't show
   * it.
   */
  isDocumentTypeDisplayed?: boolean;
  /**
   * Renders the icon and the name without a link.
   */
  isDownloadDisabled?: boolean;
  /**
   * Keeps Delete visible but disabled, whereas `isReadOnly` removes it.
   */
  isDeletionDisabled?: boolean;
  /**
   * Counts as true if omitted. A preview also needs a loader in `filePreviewSlot` and a file
   * extension that can be previewed.
   */
  isPreviewVisible?: boolean;
  previewTrackingId?: string;
  editTrackingId?: string;
  deleteTrackingId?: string;
  onDeleteUploadedDocument?: (id: Record['id'], file: Record) => void;
  onSelectionChange?: (id: Record['id']) => void;
  onEditDocument?: (file: Record) => void;
}

/** The address of the document's content. Empty if the user may not read it. */
export const getContentLink = ({ _links }: Document) =>
  _links?.content_rw || _links?.content_r || '';

/** A document, with buttons for what the user may do with it. */
export function UploadedFile<Record extends Document>(props: UploadedFileProps<Record>) {
  const { file, isFileSelect, isDownloadDisabled, isDocumentTypeDisplayed } = props;
  const { display_name, created_by, created_at, document_type, expires_on } = file;
  const link = getContentLink(file);
  // A size of 0 is treated like a missing one: nothing is shown, not even the parentheses.
  const size = file.file_size ? formatFileSize(file.file_size) : '';
  const iconClasses = 'uploaded-file-icon icon-document';
  // The icon and the name lead to the same address. The icon's link is therefore hidden from
  // screen readers and left out of the tab order, or the document would be announced and focused
  // twice. If `isSafeAddress` rejects the address, the icon is a plain span.
  return (
    <div className={classNames('uploaded-file-container', useBackgroundModifiers())}>
      {isFileSelect && (
        <CheckBox
          name="documentSelect"
          value={file.id}
          ariaLabel={display_name}
          checked={file.checked}
          onChange={() => props.onSelectionChange?.(file.id)}
        />
      )}
      <div className="uploaded-file">
        {isDownloadDisabled || !isSafeAddress(link) ? (
          <span className={iconClasses} />
        ) : (
          // biome-ignore lint/a11y/useAnchorContent: the file's name beside the icon links to the same file.
          <a
            className={iconClasses}
            href={link}
            target="_blank"
            rel="noopener noreferrer"
            aria-hidden="true"
            tabIndex={-1}
            onClick={ExternalLinkOpener.open}
          />
        )}
        <div className="document-info">
          {isDownloadDisabled ? (
            <span className="name">{display_name} </span>
          ) : (
            <ExternalLink link={link} label={display_name} />
          )}
          {size && <span className="size">({size})</span>}
          {created_by && (
            <>
              <p>
                <span className="created">{withColon(localize('core.created'))} </span>
                {[fDateUtc(created_at), localize('core.by'), created_by.display_name].join(' ')}
              </p>
              {isDocumentTypeDisplayed && document_type?.display_name && (
                <p>{document_type.display_name}</p>
              )}
            </>
          )}
          {expires_on && (
            <p>
              {withColon(localize('employee.expiry'))} {formatToUserDate(expires_on)}
            </p>
          )}
        </div>
      </div>
      <FileActions {...props} />
    </div>
  );
}

/** A document's actions: a single one as a button, several in a menu. */
function FileActions<Record extends Document>(props: UploadedFileProps<Record>) {
  const actions = listActions(props);
  const [first] = actions;
  // Without this, a document with no permitted action would get a menu with nothing in it.
  if (!first) return null;
  if (actions.length === 1) {
    // A lone button shows just an icon, so its accessible name has to say more than a menu item:
    // Delete uses its `title`, while actions without one fall back to their `label`. Both are
    // taken out here, and the rest is passed on as props.
    const { label, title = label, icon, ...action } = first;
    return <IconButton {...action} iconName={icon} title={title} ariaLabel={title} />;
  }
  // The menu's label contains the document's name, which tells the menus of several rows apart.
  // Icons serve as keys, so two actions must not share one.
  return (
    <ActionsPopover
      iconClasses="icon-more-actions"
      buttonClasses="capitalize"
      ariaLabel={joinLabel(localize('core.moreActions'), props.file.display_name)}
    >
      {actions.map(({ label, icon, trackingId, isDisabled, onClick }) => (
        <Button
          key={icon}
          label={label}
          iconClasses={icon}
          disabled={isDisabled}
          trackingId={trackingId}
          onClick={onClick}
        />
      ))}
    </ActionsPopover>
  );
}

interface Action {
  label: string;
  /**
   * Used when the action stands alone; the menu shows `label`.
   */
  title?: string;
  icon: string;
  trackingId?: string;
  isDisabled?: boolean;
  onClick: () => void;
}

/**
 * The order of the pushes is the order in the menu: Preview, Edit, Delete. `owner` collects the
 * remaining props, among them the callbacks and tracking ids.
 */
function listActions<Record extends Document>({
  file,
  isReadOnly,
  isCanEditDocument,
  isDeletionDisabled,
  isPreviewVisible = true,
  ...owner
}: UploadedFileProps<Record>) {
  // Without `_links` both are undefined, which leaves Preview as the only possible action.
  const { delete: deletion, content_rw } = file._links ?? {};
  // Lower case makes "license.PDF" count as "pdf", both for the check below and for the preview
  // itself.
  const extension = getPreviewFileExtension(file.file_name).toLowerCase();
  const actions: Action[] = [];
  if (isPreviewVisible && filePreviewSlot.load && isFilePreviewable(extension)) {
    actions.push({
      label: localize('actions.preview'),
      icon: 'icon-preview',
      trackingId: owner.previewTrackingId,
      onClick: () => openPreview(file, extension),
    });
  }
  // Needs the owner's consent and the document's own right: `content_r` alone isn't enough for
  // editing.
  if (!isReadOnly && isCanEditDocument && content_rw) {
    actions.push({
      label: localize('actions.edit'),
      icon: 'icon-edit',
      trackingId: owner.editTrackingId,
      onClick: () => owner.onEditDocument?.(file),
    });
  }
  // The link's presence is what matters here; its address isn't used, since the owner carries out
  // the deletion.
  if (!isReadOnly && deletion) {
    actions.push({
      label: localize('actions.delete'),
      title: localize('core.deleteUploadDocument'),
      icon: 'icon-delete',
      trackingId: owner.deleteTrackingId,
      isDisabled: isDeletionDisabled,
      onClick: () => owner.onDeleteUploadedDocument?.(file.id, file),
    });
  }
  return actions;
}

/**
 * Checks the slot again because it is shared and may have changed since the row was rendered. The
 * popup opens after the component has been loaded, so it never appears without content.
 */
async function openPreview(file: Document, fileType: string) {
  if (!filePreviewSlot.load) return;
  const FilePreview = await loadPart(filePreviewSlot.load());
  ViewPopupService.showPopup({
    id: 'document-preview-popup',
    componentElement: (
      <FilePreview fileType={fileType} docId={file.id} downloadUrl={getContentLink(file)} />
    ),
  });
}
