import { localize } from '@tovu/i18n';
import { type ReactNode, type Ref, type SyntheticEvent, useId, useRef, useState } from 'react';
import {
  CAMERA_ERRORS,
  CAMERA_PERMISSION,
  type CameraPermission,
  CameraService,
} from '../../core/device/CameraService';
import { classNames } from '../../core/dom/domUtils';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { useSharedRef } from '../../core/react/hooks/useSharedRef';
import { Device } from '../../core/shell/Device';
import { KEY_CODES } from '../../core/UiConstants';
import { Button } from '../buttons/Button';
import { InlineButton } from '../buttons/InlineButton';
import { useCompactModifiers } from '../density/useDensity';
import { getLabelText } from '../formControls/control/getLabelText';
import { callOnChange, DEFAULT_INPUT_ATTRIBUTES } from '../formControls/control/inputUtils';
import { ChoiceErrors } from '../formControls/inputs/ChoiceErrors';
import { modifiersToClassNames, useNewBrandingModifiers } from '../theming/themeModifiers';
import { FileSourceMenu } from './FileSourceMenu';
import { type FileChoice, getChosenName, listChosen } from './files';
import './FileInput.css';
import './texts';

export interface FileChooserProps {
  label?: ReactNode;
  name?: string;
  /** The chosen file or files. Their names are shown, unless `fileName` is given. */
  value?: FileChoice;
  fileName?: string;
  required?: boolean;
  isRequired?: boolean;
  disabled?: boolean;
  isDisabled?: boolean;
  isHideLabel?: boolean;
  isShowActionLabel?: boolean;
  /** The text on the button, "Choose" by default. */
  buttonLabel?: string;
  /** The types of files that the device offers, such as "image/*". The chosen file isn't checked. */
  fileType?: string;
  isMultiple?: boolean;
  /** Whether a file is already selected. The button then looks like a link. */
  isFileSelected?: boolean;
  ariaLabel?: string;
  className?: string;
  chooseButtonTrackingId?: string;
  selectedButtonFileTrackingId?: string;
  inputRef?: Ref<HTMLInputElement>;
  error?: boolean;
  errors?: readonly ReactNode[];
  /** With `isMultiple`, `choice` is a list. */
  onChange?: (choice: FileChoice, name?: string) => void;
  /** Called when the user clicks the button, instead of opening the device's files. */
  onGoogleSheetsUpload?: () => void;
}

let instances = 0;

/** A button that opens the device's files or, in the Android app, offers its camera too. */
export function FileChooser({
  label,
  name = '',
  value,
  fileName = listChosen(value).map(getChosenName).join(', '),
  isRequired,
  required = isRequired,
  isDisabled,
  disabled = isDisabled,
  isHideLabel = false,
  isShowActionLabel = true,
  buttonLabel,
  fileType,
  isMultiple = false,
  isFileSelected = false,
  ariaLabel,
  className,
  chooseButtonTrackingId,
  selectedButtonFileTrackingId,
  inputRef,
  error,
  errors = [],
  onChange,
  onGoogleSheetsUpload,
}: FileChooserProps) {
  const [id] = useState(() => `_file_input_${instances++}`);
  const errorsId = useId();
  const root = useRef<HTMLDivElement>(null);
  const [input, setInput] = useSharedRef(inputRef);
  // A new key creates a new input, which also reports a file that is chosen again.
  const [inputKey, setInputKey] = useState(0);
  const [permission, setPermission] = useState<CameraPermission>(CAMERA_PERMISSION.NOT_REQUESTED);
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  const switches = useNewBrandingModifiers();
  const surface = useBackgroundModifiers();
  const density = useCompactModifiers();
  const isAndroidApp = Device.hybrid && Device.droid;

  const report = (files: readonly File[]) => {
    if (files.length) callOnChange(isMultiple ? files : files[0], { name, onChange });
  };

  /** Browsers open the file dialog only right after a click. If the click was too long ago, a menu opens. */
  const openFiles = () => {
    if (navigator.userActivation?.isActive === false) setIsMenuOpen(true);
    else input.current?.click();
  };

  const offerCamera = async () => {
    const answer = (await CameraService.getPermissions()) ?? CAMERA_PERMISSION.NOT_REQUESTED;
    setPermission(answer);
    if (answer === CAMERA_PERMISSION.GRANTED) setIsMenuOpen(true);
    else openFiles();
  };

  const choose = (event: SyntheticEvent) => {
    event.preventDefault();
    event.stopPropagation();
    if (disabled) return;
    const hasCamera = isAndroidApp && CameraService.isCameraAvailable();
    if (onGoogleSheetsUpload) onGoogleSheetsUpload();
    else if (hasCamera && permission !== CAMERA_PERMISSION.DENIED_ALWAYS) offerCamera();
    else openFiles();
  };

  const takePhoto = async () => {
    try {
      report([await CameraService.getPicture()]);
    } catch (failure) {
      if (failure !== CAMERA_ERRORS.AccessToLibraryDenied) return;
      setPermission(CAMERA_PERMISSION.DENIED_ONCE);
      openFiles();
    }
  };

  const action = isShowActionLabel ? buttonLabel || localize('core.choose') : '';
  const content = (
    <>
      <span className="action-btn upload-icon">{action}</span>{' '}
      <span className="upload-file-text">{fileName}</span>
    </>
  );
  const field = (!isHideLabel && getLabelText(label)) || localize('core.uploadFile');
  const buttonProps = {
    // Users of voice control say the visible text, so the button's name contains it.
    ariaLabel: [...new Set([ariaLabel || field, action, fileName])].filter(Boolean).join(' '),
    onClick: choose,
  };
  const description = { 'aria-describedby': errors.length ? errorsId : undefined };

  return (
    <div
      ref={root}
      className={classNames('upload-form-input', surface, density, {
        'm-disabled': disabled,
        'm-no-label': isHideLabel && !isShowActionLabel && !fileName,
        'm-btn-mark-required': isHideLabel && required,
        err: error,
      })}
    >
      {!isHideLabel && (
        <label
          htmlFor={id}
          className="upload-label"
          onClick={choose}
          onKeyDown={({ keyCode }) => keyCode === KEY_CODES.ENTER && input.current?.click()}
        >
          <span className={classNames('label', { 'fld-required': required })}>
            {label ?? localize('core.file')}
          </span>
        </label>
      )}
      <div className="file-input">
        {isFileSelected ? (
          <InlineButton
            {...buttonProps}
            isDisabled={disabled}
            attr={description}
            trackingId={selectedButtonFileTrackingId}
          >
            {content}
          </InlineButton>
        ) : (
          <Button
            {...buttonProps}
            noPresetStyles
            iconClasses={action ? 'icon-upload' : 'icon-document'}
            buttonClasses={classNames('file-info', className, modifiersToClassNames(switches))}
            disabled={disabled}
            attrs={description}
            trackingId={chooseButtonTrackingId}
          >
            {content}
          </Button>
        )}
      </div>
      {/* biome-ignore lint/a11y/useAriaPropsSupportedByRole: pages around the client look for `aria-required`. */}
      <input
        {...DEFAULT_INPUT_ATTRIBUTES}
        key={inputKey}
        ref={setInput}
        type="file"
        id={id}
        className="upload-file-input"
        tabIndex={-1}
        name={name}
        accept={fileType}
        multiple={isMultiple}
        disabled={disabled}
        // Hidden from screen readers, since the button has the accessible name and takes the focus.
        aria-hidden
        aria-required={required || undefined}
        aria-invalid={error || undefined}
        onFocus={() => root.current?.querySelector('button')?.focus()}
        onClick={(event) => event.stopPropagation()}
        onChange={({ target }) => {
          setInputKey(inputKey + 1);
          report([...(target.files ?? [])]);
        }}
      />
      <ChoiceErrors id={errorsId} errors={errors} />
      {isAndroidApp && (
        <FileSourceMenu
          anchor={root}
          isOpen={isMenuOpen}
          onClose={() => setIsMenuOpen(false)}
          onCamera={permission === CAMERA_PERMISSION.GRANTED ? takePhoto : undefined}
          onFiles={() => input.current?.click()}
        />
      )}
    </div>
  );
}
