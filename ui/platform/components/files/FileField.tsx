/*
 * Shows one stored file whose address the owner holds in `fileUrl`. With an address it renders a
 * link and, given a `deleteUrl`, a delete button; without one it renders a button to choose a
 * file. Clicks only call `uploadHandler` or `deleteHandler`, and the outcome comes back as a new
 * `fileUrl`. An effect compares that address with the last one reported and passes a difference on
 * to `onChange`.
 */
import { localize } from '@tovu/i18n';
import { type ReactNode, type Ref, useEffect, useId, useRef } from 'react';
import { ExternalLinkOpener } from '../../core/device/ExternalLinkOpener';
import { classNames } from '../../core/dom/domUtils';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { useSharedRef } from '../../core/react/hooks/useSharedRef';
import { Button } from '../buttons/Button';
import { IconButton } from '../buttons/IconButton';
import { getLabelText } from '../formControls/control/getLabelText';
import { callOnChange } from '../formControls/control/inputUtils';
import { ChoiceErrors } from '../formControls/inputs/ChoiceErrors';
import { SimpleLink } from '../links/SimpleLink';
import './FileInput.css';
import './texts';

export interface FileFieldProps {
  label?: ReactNode;
  name?: string;
  required?: boolean;
  /** The address of the stored file. Without it, the user can choose a file. */
  fileUrl?: string;
  fileName?: string;
  /**
   * Passed to `deleteHandler` unchanged. Without it, or without `fileUrl`, no delete button
   * appears.
   */
  deleteUrl?: string;
  deleteHandler?: (deleteUrl: string) => void;
  /** Called when the user clicks the button to choose a file. */
  uploadHandler?: () => void;
  chooseFileLabel?: string;
  /**
   * Comes before the button's text in its accessible name, so "Work order" and "Choose file" give
   * "Work order Choose file". Taken from `label` by default.
   */
  ariaLabel?: string;
  fileDeleteButtonTrackingId?: string;
  uploadHandlerButtonTrackingId?: string;
  /**
   * Receives the link or the button to choose a file, whichever is rendered.
   */
  inputRef?: Ref<HTMLElement>;
  errors?: readonly ReactNode[];
  /** Called after `fileUrl` has changed. The address is `undefined` if the file was deleted. */
  onChange?: (fileUrl: string | undefined, name?: string) => void;
}

/** A link to a stored file, or a button to choose a file. Callbacks upload and delete files. */
export function FileField({
  label,
  name = '',
  required = false,
  fileUrl,
  fileName,
  deleteUrl,
  deleteHandler,
  uploadHandler,
  chooseFileLabel = localize('actions.chooseFile'),
  ariaLabel = getLabelText(label),
  fileDeleteButtonTrackingId,
  uploadHandlerButtonTrackingId,
  inputRef,
  errors = [],
  onChange,
}: FileFieldProps) {
  const errorsId = useId();
  const [, setElement] = useSharedRef(inputRef);
  // Starts with the first address, so mounting with "/files/7" reports nothing, while a later
  // change from `undefined` to "/files/7" is reported once.
  const reported = useRef(fileUrl);
  const report = useEvent(() => callOnChange(fileUrl, { name, onChange }));
  useEffect(() => {
    if (reported.current === fileUrl) return;
    // Stored before the report, so that another run of the effect with the same address stops at
    // the check above.
    reported.current = fileUrl;
    report();
  }, [fileUrl, report]);

  return (
    <div
      className={classNames('upload-form-input', useBackgroundModifiers(), {
        err: errors.length > 0,
      })}
    >
      <span className="upload-label">
        <span className={classNames('label', { 'fld-required': required })}>{label}</span>
      </span>
      <span className="upload-button data">
        {fileUrl ? (
          <span className="uploaded-doc">
            <SimpleLink
              href={fileUrl}
              shouldHandleClickWithHref
              linkRef={setElement}
              attrs={{ target: '_blank', rel: 'noopener noreferrer' }}
              onClick={ExternalLinkOpener.open}
            >
              {fileName}
            </SimpleLink>
            {deleteUrl && (
              <IconButton
                iconName="icon-delete"
                title={localize('actions.delete')}
                ariaLabel={fileName && localize('core.deleteNamed', [fileName])}
                trackingId={fileDeleteButtonTrackingId}
                onClick={() => deleteHandler?.(deleteUrl)}
              />
            )}
          </span>
        ) : (
          <Button
            noPresetStyles
            buttonRef={setElement}
            buttonClasses="file-info"
            iconClasses="icon-upload"
            ariaLabel={[ariaLabel, chooseFileLabel].filter(Boolean).join(' ')}
            attrs={{ 'aria-describedby': errors.length ? errorsId : undefined }}
            trackingId={uploadHandlerButtonTrackingId}
            onClick={() => uploadHandler?.()}
          >
            <span className="action-btn upload-icon">{chooseFileLabel}</span>
          </Button>
        )}
      </span>
      <ChoiceErrors id={errorsId} errors={errors} />
    </div>
  );
}
