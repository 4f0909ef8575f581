/*
 * Draws a dialog from its props: a head with icon and title, a body that can scroll, and the
 * buttons below. Whether the body is scrolled is held by the parent, while the typed confirmation
 * is state of this view. That text decides whether destructive buttons are enabled. Mouse clicks
 * and the Enter key both end in `click`, which hands the button to `buttonClick` or, without that,
 * calls the button's own handler.
 */
import { localize } from '@tovu/i18n';
import { type KeyboardEvent, type ReactNode, type UIEventHandler, useRef, useState } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { useIsMobileBreakpoint } from '../../core/react/hooks/modifierHooks';
import { onDemand } from '../../core/react/onDemand';
import { loadPart } from '../../runtime/loaders/loadPart';
import { BUTTON_SIZE, BUTTON_VARIANT, type ButtonSize } from '../buttons/buttonConstants';
import { StyledButton } from '../buttons/StyledButton';
import { Progress } from '../display/Spinner';
import { StyledIcon } from '../display/StyledIcon';
import { PartFailure } from '../messages/PartFailure';
import { useScrollerTabIndex } from '../popups/useScrollerTabIndex';
import { modifiersToClassNames, useNewBrandingModifiers } from '../theming/themeModifiers';
import { TouchScreenView } from '../touchScreen/TouchScreenView';
import { isConfirmed } from './isConfirmed';
import {
  getModalLook,
  MODAL_TYPE,
  type ModalButton,
  type ModalType,
  TYPE_LABELS,
} from './modalTypes';
import '../buttons/mainActions.css';
import './ModalDialog.css';
import './texts';

/** Loaded on demand, since few dialogs have a text to type. */
const ConfirmationField = onDemand(
  async () => (await loadPart(import('./ConfirmationField'))).ConfirmationField,
  undefined,
  PartFailure,
);

/**
 * `ModalDialog` takes the same props except the last two, which it supplies itself.
 */
export interface ModalDialogViewProps {
  /** The dialog's id, from which the ids of its parts are made. */
  containerId?: string;
  /**
   * Without a type, the dialog looks like progress.
   */
  type?: ModalType;
  title?: ReactNode;
  content?: ReactNode;
  buttons?: readonly ModalButton[];
  /** Called with the clicked button, in place of the button's own handler. */
  buttonClick?: (button: ModalButton) => void;
  /** Whether the dialog shows progress instead of its content and buttons. */
  isModalLoading?: boolean;
  /**
   * Has an effect only in a dialog of the type `DESTRUCT`, as does `confirmationText`.
   */
  hasDangerNote?: boolean;
  confirmationText?: string;
  /**
   * Replaces the name that is otherwise made of the type's label and the title.
   */
  ariaLabelledBy?: string;
  role?: 'dialog' | 'alertdialog';
  /**
   * Marks the head as `active` while the content is scrolled away from its start.
   */
  isScrolled: boolean;
  onScroll: UIEventHandler<HTMLElement>;
}

export function ModalDialogView({
  containerId = '',
  type = MODAL_TYPE.PROGRESS,
  title,
  content,
  buttons = [],
  buttonClick,
  isModalLoading = false,
  hasDangerNote = false,
  confirmationText,
  ariaLabelledBy,
  role = 'alertdialog',
  isScrolled,
  onScroll,
}: ModalDialogViewProps) {
  const body = useRef<HTMLDivElement>(null);
  // Lasts as long as this component stays mounted, so a dialog that is created anew starts with an
  // empty field.
  const [typedText, setTypedText] = useState('');
  const themeClasses = modifiersToClassNames(useNewBrandingModifiers());
  const isMobile = useIsMobileBreakpoint();

  // For the id "x" these are "msg-title-x", "msg--body-x" and "msg-type-x". Dialogs that are open
  // together need different ids, or their labels would refer to each other's elements.
  const [titleId, bodyId, typeId] = ['title-', '-body-', 'type-'].map(
    (part) => `msg-${part}${containerId}`,
  );
  // While loading, the icon and the class of the head are those of progress, but `typeLabel` and
  // the checks below still use the real type.
  const shownType = isModalLoading ? MODAL_TYPE.PROGRESS : type;
  // Without a look, neither the icon nor the element with `typeId` is drawn. The reference to it
  // is then ignored, and the title alone names the dialog.
  const look = getModalLook(shownType);
  const typeLabel = TYPE_LABELS[type];
  const isDestructive = type === MODAL_TYPE.DESTRUCT;
  // Only destructive dialogs can be blocked. The comparison is made anew with each typed
  // character, so a text that is changed again after it matched blocks the button again.
  const isBlocked = isDestructive && !isConfirmed(typedText, confirmationText);
  // These are copies with two more properties, and `buttonClick` gets such a copy, so it can't be
  // compared with the caller's object by identity. Only the destructive variant is disabled;
  // "Cancel" has to work without typing anything.
  const shownButtons = buttons.map((button) => ({
    ...button,
    size: isMobile ? BUTTON_SIZE.LARGE : undefined,
    disabled: isBlocked && button.variant === BUTTON_VARIANT.DESTRUCTIVE,
  }));
  const click = (button: ModalButton) => (buttonClick ? buttonClick(button) : button.onClick?.());
  const classes = { 'm-destructive': isDestructive, 'm-cancel': type === MODAL_TYPE.CANCEL };

  /** A new dialog itself has the focus. Enter clicks its button if there is only one. */
  const clickOnlyButton = (event: KeyboardEvent) => {
    const [button, ...others] = shownButtons;
    // Key events bubble up from the field and the buttons, where Enter has its own meaning, so
    // only those of the dialog itself count. A repeated event comes from a key that is held down,
    // perhaps since before the dialog opened, and must not answer it.
    const isForDialog = event.target === event.currentTarget && !event.repeat;
    if (event.key !== 'Enter' || !isForDialog || isModalLoading) return;
    // With two or more buttons, Enter would have to guess the answer. A disabled button isn't
    // clicked this way either, since `click` doesn't check for that.
    if (!button || button.disabled || others.length) return;
    // Otherwise, Enter would also click the button to which the focus returns.
    event.preventDefault();
    click(button);
  };
  return (
    // biome-ignore lint/a11y/useAriaPropsSupportedByRole: `role` is always one of the dialog roles.
    // biome-ignore lint/a11y/noStaticElementInteractions: the same.
    <div
      className={classNames('msg', classes)}
      role={role}
      tabIndex={0}
      aria-modal="true"
      aria-labelledby={ariaLabelledBy ?? `${typeId} ${titleId}`}
      aria-describedby={content ? bodyId : undefined}
      onKeyDown={clickOnlyButton}
    >
      <div className="content-wrapper">
        <div className={classNames('modal-head', { active: isScrolled }, shownType, themeClasses)}>
          {look && (
            <>
              <StyledIcon {...look} title="" modifiers="m-background-size-responsive" />
              <div className="u-visually-hidden" id={typeId}>
                {typeLabel && localize(typeLabel)}
              </div>
            </>
          )}
          <div className="title" id={titleId}>
            {isModalLoading ? localize('core.processing') : title}
          </div>
        </div>
        <div
          ref={body}
          className="modal-body"
          tabIndex={useScrollerTabIndex(body)}
          onScroll={onScroll}
        >
          {content && (
            <div role="document" className="content" id={bodyId}>
              {isModalLoading ? <Progress /> : content}
            </div>
          )}
          {isDestructive && confirmationText && (
            <ConfirmationField
              confirmationText={confirmationText}
              typedText={typedText}
              setTypedText={setTypedText}
            />
          )}
          {isDestructive && hasDangerNote && (
            <div className="danger-note">{localize('modals.nonEditableText')}</div>
          )}
        </div>
      </div>
      {!isModalLoading && <ModalButtonGroup buttons={shownButtons} onClick={click} />}
    </div>
  );
}

interface ShownModalButton extends ModalButton {
  size?: ButtonSize;
  /**
   * Passed on to the button, which is how a missing confirmation blocks it.
   */
  disabled?: boolean;
}

interface ModalButtonGroupProps {
  buttons?: readonly ShownModalButton[];
  onClick: (button: ShownModalButton) => void;
}

/** A dialog's buttons. Of several buttons with the same label, only the first one is shown. */
function ModalButtonGroup({ buttons = [], onClick }: ModalButtonGroupProps) {
  // The default value covers only `undefined`; this check also handles `null` and anything else
  // that isn't an array.
  if (!Array.isArray(buttons) || !buttons.length) return null;
  // Keeps a button if the first one with its label is itself. For "Save", "Cancel", "Save" the
  // indexes found are 0, 1 and 0, so the third is dropped. This also keeps the keys below
  // distinct.
  const distinct = buttons.filter(
    ({ label }, index) => buttons.findIndex((button) => button.label === label) === index,
  );
  // `onClick` has to come after the spread, or the button's own handler would replace it and
  // `buttonClick` would be skipped.
  const render = (button: ShownModalButton, index: number) => (
    <StyledButton {...button} key={button.label || index} onClick={() => onClick(button)} />
  );
  // The second set gets only labels and looks, but no handlers, as it is there just for its width.
  return (
    <>
      <TouchScreenView>
        <div className="buttons">{distinct.map(render)}</div>
      </TouchScreenView>
      {/* A copy of the buttons that takes no height, but makes the dialog wide enough for them in one row. */}
      <div className="c-modal-button-group-measurement" aria-hidden="true">
        <div className="buttons">
          {buttons.map(({ label, primary, variant }, index) => (
            <StyledButton key={index} label={label} primary={primary} variant={variant} />
          ))}
        </div>
      </div>
    </>
  );
}
