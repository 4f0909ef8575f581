/*
 * Lets the user search and choose an option in a popup that has its own text field. Typing runs a
 * search through onInputChange and replaces the listed options, while a click on a row changes
 * only the local value and text. The caller receives both through onComplete when the user
 * confirms, and cancelling drops them. The value, inputValue and options props are just the
 * initial state, so changing them later doesn't alter a popup that is already open.
 */
import { localize } from '@tovu/i18n';
import { type ReactNode, useId, useState } from 'react';
import { newestOnly } from '../../core/async/newestOnly';
import { classNames } from '../../core/dom/domUtils';
import { StyledButton } from '../buttons/StyledButton';
import { NoData } from '../display/NoData';
import { Spinner } from '../display/Spinner';
import { getLabelText } from '../formControls/control/getLabelText';
import { PopupWrapper } from '../popups/PopupWrapper';
import type { ShownInPopup } from '../popups/ViewPopupService';
import { toText } from '../selection/selectEntries';
import { ComboBoxList } from './ComboBoxList';
import { ComboBoxOption } from './ComboBoxOption';
import {
  type ComboFields,
  type ComboOption,
  type ComboOptionFlags,
  type ComboValue,
  getOptionLabel,
  getOptionValue,
} from './comboBoxUtils';
import './ComboBoxPopup.css';
import './texts';
import '../formControls/texts';

/**
 * The props from ComboFields aren't read here but collected in `fields`, which tells
 * getOptionLabel and getOptionValue how to read an option.
 */
interface ComboBoxPopupProps extends ComboFields, ShownInPopup {
  label?: ReactNode;
  value?: ComboValue;
  inputValue?: string;
  error?: boolean;
  isHighlight?: boolean;
  /** Whether text that matches no option is a possible value, too. */
  isAllowNew?: boolean;
  maxlength?: number;
  /**
   * The options listed until the first search has an answer.
   */
  options?: readonly ComboOption[];
  /** Searches the options for the typed text. */
  onInputChange: (text: string) => Promise<{ options: readonly ComboOption[] }>;
  /** Called when the user confirms the selection with the tick button or Enter, not for earlier changes. */
  onComplete: (value: ComboValue, text: string) => void;
  /**
   * Also called when PopupWrapper reports that it is being closed, not just for the cancel button.
   */
  onCancel?: () => void;
}

const NONE: readonly ComboOption[] = [];

/** Replaces the list of a combobox on phones. */
export function ComboBoxPopup({
  label = '',
  value: firstValue = '',
  inputValue = '',
  error = false,
  isHighlight = false,
  isAllowNew = false,
  maxlength,
  options: firstOptions = NONE,
  onInputChange,
  onComplete,
  onCancel,
  close,
  ...fields
}: ComboBoxPopupProps) {
  const [text, setText] = useState(inputValue);
  const [value, setValue] = useState<ComboValue>(firstValue);
  const [options, setOptions] = useState(firstOptions);
  const [isLoading, setIsLoading] = useState(false);
  // Kept in state so that all searches of this popup share one tracker, which a new one on each
  // render couldn't do.
  const [newest] = useState(newestOnly);
  const listId = useId();

  const search = async (typed: string) => {
    setText(typed);
    setIsLoading(true);
    // A failed search is logged and answers with the options from the render in which it began, so
    // the list remains and the spinner still stops.
    const found = await newest(onInputChange(typed)).catch((error) => {
      console.error(error);
      return { answer: { options } };
    });
    // Without a result, a newer search has taken over. The spinner stays on, because that search
    // turns it off.
    if (!found) return;
    setOptions(found.answer.options);
    setIsLoading(false);
  };
  const complete = () => {
    close?.();
    // Typing changes the text but not the value, so the value is that of the last clicked row, or
    // the initial one if none was clicked.
    onComplete(value, text);
  };
  const cancel = () => {
    close?.();
    onCancel?.();
  };
  const renderRow = (index: number) => {
    const option = options[index];
    if (!option) return null;
    // Options without a key of their own use their row index.
    const { key = index, isEmpty }: ComboOptionFlags = option;
    const optionLabel = getOptionLabel(option, fields);
    // Further down, this is compared with the current value through toText. A current value with
    // empty text selects no row, not even an option whose value is empty too.
    const optionValue = getOptionValue(option, fields);
    return (
      <ComboBoxOption
        key={key}
        label={optionLabel}
        value={optionValue}
        isHighlight={isHighlight}
        highlightValue={text}
        isSelected={toText(value) !== '' && toText(optionValue) === toText(value)}
        isEmpty={isEmpty}
        onClick={() => {
          // Selects without closing or searching, so the list stays as it is and the user can
          // still pick another row.
          setValue(optionValue);
          setText(optionLabel);
        }}
      />
    );
  };

  // The label can be any React node, but the aria-labels of the field and the list need plain
  // text.
  const name = getLabelText(label);
  return (
    <PopupWrapper isMaxHeight onClose={cancel}>
      <PopupWrapper.Header title={label} />
      <PopupWrapper.Body noPaddings>
        <div className="c-combobox-popup">
          <div className="combobox-input-container">
            <input
              type="text"
              name="combobox-input"
              className={classNames('combobox-input', error && 'err')}
              autoComplete="off"
              aria-label={name}
              aria-controls={options.length > 0 ? listId : undefined}
              maxLength={maxlength}
              value={text}
              onFocus={({ target }) => target.select()}
              onChange={({ target }) => search(target.value)}
              onKeyDown={(event) => {
                // While an input method is composing characters, Enter only accepts them and
                // mustn't complete the popup.
                if (event.key !== 'Enter' || event.nativeEvent.isComposing) return;
                // Otherwise, the field behind the popup would receive the Enter key, and submit its form.
                event.preventDefault();
                complete();
              }}
            />
            {isLoading && <Spinner size={1} />}
            <StyledButton
              primary
              iconClasses="icon-tick"
              ariaLabel={localize('core.done')}
              onClick={complete}
            />
          </div>
          {options.length > 0 ? (
            <ComboBoxList
              id={listId}
              ariaLabel={name}
              rowCount={options.length}
              renderRow={renderRow}
            />
          ) : (
            !isAllowNew && <NoData hasNoBorder message={localize('core.noResultsFound')} />
          )}
        </div>
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <StyledButton label={localize('actions.cancel')} onClick={cancel} />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}
ComboBoxPopup.displayName = 'ComboBoxPopup';
