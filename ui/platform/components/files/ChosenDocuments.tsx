/*
 * Lists the chosen files, each with a control to replace it, a button to remove it and the fields
 * that the props switch on. Changes to the files aren't kept here: they go to the parent's
 * handlers with the position of the file, and the parent has to pass the new list. Only the row
 * keys are managed here.
 */
import { localize } from '@tovu/i18n';
import { classNames } from '../../core/dom/domUtils';
import { useRowKeys } from '../../core/react/hooks/useRowKeys';
import { Device } from '../../core/shell/Device';
import { joinLabel } from '../../core/text/punctuation';
import { IconButton } from '../buttons/IconButton';
import { TextAreaUnifiedControl } from '../formControls/inputs/TextAreaUnifiedControl';
import { TextInputControl } from '../formControls/inputs/TextInputControl';
import { LayoutColumns } from '../layout/LayoutColumns';
import { ClassicLink } from '../links/ClassicLink';
import { CheckBoxControl } from '../selection/CheckBoxControl';
import { SelectUnifiedControl } from '../selection/SelectUnifiedControl';
import type {
  ChosenDocument,
  ChosenDocumentField,
  ChosenDocumentsProps,
} from './ChosenDocumentsProps';
import { FileInput } from './FileInput';
import './texts';

/** The files that are about to be uploaded, with the fields of each. */
export function ChosenDocuments({ files = [], ...props }: ChosenDocumentsProps) {
  // With positions as keys, the row after a removed one would take over its component state.
  // Removing b from a, b and c would give c the state of b.
  const [keys, changeKeys] = useRowKeys(files.length);
  // Updates the keys and then tells the parent. Both get the position that the file had before it
  // was removed.
  const remove = (position: number) => {
    changeKeys(position, 1);
    props.handleRemoveUploadedFileClick?.(position);
  };
  return (
    <ul className={classNames('c-sections-list', files.length > 0 && 'm-file-selected')}>
      {files.map((document, position) => (
        <ChosenDocumentItem
          key={keys[position]}
          {...props}
          document={document}
          position={position}
          onRemove={() => remove(position)}
        />
      ))}
    </ul>
  );
}

interface ItemProps extends Omit<ChosenDocumentsProps, 'files'> {
  document: ChosenDocument;
  /**
   * Counted from 0; the heading shows one more, so the first file has number 1.
   */
  position: number;
  onRemove: () => void;
}

function ChosenDocumentItem({ document, position, onRemove, ...props }: ItemProps) {
  const { name: fileName } = document.file;
  const { documentTypeLink } = props;
  const typeLabel = localize('core.documentType');
  // Makes the name and the handler of a field. In the second row the description is named
  // description_1, and a change calls handleFilePropertyChange with the value, that name and 1.
  // The parent has to expect the position within the name too.
  const field = <Name extends ChosenDocumentField>(name: Name) => ({
    name,
    // Passes on only the first argument of the control's onChange. Without a handler the change is
    // dropped.
    onChange: (value: unknown) => props.handleFilePropertyChange?.(value, name, position),
  });
  // The document type falls back to the default only if it's null or undefined, so an empty string
  // stays. Its label is a link only if there is an address for it and Device.hybrid isn't set.
  return (
    <li>
      <h4 className="title">{localize('core.filesCount', [position + 1])}</h4>
      <div className="c-uploaded-files-popup__file-name">
        <FileInput
          isHideLabel
          isShowActionLabel={false}
          fileName={fileName}
          fileType={props.fileType}
          disabled={props.isUserAuthenticatedWithGoogle}
          chooseButtonTrackingId={`uploaded_files_replace_${fileName}`}
          selectedButtonFileTrackingId={`uploaded_files_selected_${fileName}`}
          onChange={(file, name) => props.handleSingleFileChange?.(file, name, position)}
        />
        <IconButton
          iconName="icon-delete"
          title={localize('core.deleteUploadDocument')}
          ariaLabel={joinLabel(localize('core.deleteUploadDocument'), fileName)}
          trackingId={props.deleteButtonTrackingId}
          onClick={onRemove}
        />
      </div>
      <LayoutColumns layout={2} isForm noPadding>
        {props.isDocDisplayNameVisible && (
          <TextInputControl
            {...field(`fileDisplayName_${position}`)}
            label={localize('core.displayName')}
            value={document.fileDisplayName}
          />
        )}
        {props.isDocTypeFieldVisible && (
          <SelectUnifiedControl
            {...field(`fileDocumentType_${position}`)}
            label={
              documentTypeLink && !Device.hybrid ? (
                <ClassicLink uri={documentTypeLink}>{typeLabel}</ClassicLink>
              ) : (
                typeLabel
              )
            }
            options={props.documentTypes}
            labelFieldName="display_name"
            valueFieldName="id"
            allowEmpty
            required={props.isDocumentTypeRequired}
            value={document.fileDocumentType ?? props.defaultDocumentType}
          />
        )}
      </LayoutColumns>
      {props.isShowDescription && (
        <TextAreaUnifiedControl
          {...field(`description_${position}`)}
          label={localize('core.description')}
          value={document.description}
        />
      )}
      {props.isCanEmployeeView && (
        <CheckBoxControl
          {...field(`canEmployeeView_${position}`)}
          label={localize('core.canEmployeeView')}
          checked={document.canEmployeeView}
        />
      )}
    </li>
  );
}
