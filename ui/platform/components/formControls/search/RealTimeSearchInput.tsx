/*
 * Renders a search field that tells each edit at once but searches only after a pause. Typing
 * stores the text, calls onChange and restarts a timer, which then calls onSearch and opens the
 * list of suggestions. The key handlers get the same search and clear functions as the timer and
 * the clear button. The text is held here, while useSuggestionList holds the state of the list.
 */
import { localize } from '@tovu/i18n';
import { type FocusEventHandler, type MouseEvent, useRef } from 'react';
import { joinClassNames, type ModifiersValue } from '../../../core/react/classNames';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import {
  useBackgroundModifiers,
  useVisualRefreshModifier,
} from '../../../core/react/hooks/modifierHooks';
import { useFollowedValue } from '../../../core/react/hooks/useFollowedValue';
import { useTimer } from '../../../core/react/hooks/useTimer';
import { ModifiersValidator } from '../../../core/react/ModifiersValidator';
import { useColorModeModifier } from '../../colorMode/ColorMode';
import { useCompactModifiers } from '../../density/useDensity';
import { Icon } from '../../icons/Icon';
import { LOOKUP_DEBOUNCE_DELAY } from '../../LibraryConstants';
import { modifiersToClassNames, useNewBrandingModifiers } from '../../theming/themeModifiers';
import { callOnChange } from '../control/inputUtils';
import { ClearButton } from './ClearButton';
import { getSearchKeyHandlers } from './getSearchKeyHandlers';
import type { SuggestionsOptions } from './searchSuggestion';
import { useSuggestionList } from './useSuggestionList';
import './searchFields.css';
import '../texts';

const validator = new ModifiersValidator({ 'm-large-size': true, 'm-no-max-width': true });

export interface RealTimeSearchInputProps extends SuggestionsOptions {
  value?: string | null;
  name?: string;
  placeholder?: string;
  disabled?: boolean;
  /** The pause after typing, in ms, before the search begins. */
  debounce?: number;
  ariaLabel?: string;
  isAlwaysPlaceSuggestionsAtBottom?: boolean;
  modifiers?: ModifiersValue;
  /**
   * Called on each edit, also when the field is cleared, without waiting for the pause.
   */
  onChange?: (text: string, name?: string) => void;
  /**
   * Called with the text after the pause, or at once with an empty text when the field is cleared.
   */
  onSearch?: (text: string) => void;
  onClick?: (event: MouseEvent<HTMLInputElement>) => void;
  onFocus?: FocusEventHandler<HTMLInputElement>;
  onBlur?: FocusEventHandler<HTMLInputElement>;
}

/** A search field that searches while the user types. */
export function RealTimeSearchInput({
  value,
  name,
  placeholder,
  disabled = false,
  debounce = LOOKUP_DEBOUNCE_DELAY,
  ariaLabel = localize('core.search'),
  isAlwaysPlaceSuggestionsAtBottom = false,
  modifiers,
  onChange,
  onSearch,
  onClick,
  onFocus,
  onBlur,
  ...suggestionsOptions
}: RealTimeSearchInputProps) {
  const { suggestions, onSuggestionClick } = suggestionsOptions;
  const [text, setText] = useFollowedValue(value ?? '');
  const input = useRef<HTMLInputElement>(null);
  const timer = useTimer();
  const list = useSuggestionList({
    ...suggestionsOptions,
    input,
    isAlwaysPlaceAtBottom: isAlwaysPlaceSuggestionsAtBottom,
    isNotchHidden: true,
    // Has to follow the spread options to replace their handler. The owner is told first, then the
    // list closes.
    onSuggestionClick(suggestion) {
      onSuggestionClick?.(suggestion);
      list.close();
    },
  });

  // The timer gets this function before the typed text is rendered, so it relies on useEvent to
  // read the latest text when it runs.
  const search = useEvent(() => {
    // A search by key may come during the pause, and the waiting timer would then search a second
    // time.
    timer.cancel();
    onSearch?.(text);
    list.open();
  });
  // Cancels a waiting search but starts none, so that clearing the field isn't followed by a late
  // one.
  const change = (newText: string) => {
    timer.cancel();
    setText(newText);
    callOnChange(newText, { onChange, name });
  };
  const clear = () => {
    change('');
    // Passes the empty text itself, because the text variable still has the old one until the next
    // render.
    onSearch?.('');
    // The clear button disappears with the text, so the focus would be lost without this.
    input.current?.focus();
  };

  const hasText = text !== '';
  // True only for an empty list. Without suggestions it is false, and the field keeps its usual
  // label.
  const isEmptyList = suggestions?.length === 0;
  // Without suggestions this is undefined and adds nothing, so the input remains a plain search
  // field.
  const comboboxAttributes = suggestions && {
    role: 'combobox',
    'aria-expanded': list.isOpen,
    'aria-haspopup': list.isOpen,
    'aria-controls': list.isOpen ? list.id : undefined,
  };
  return (
    <label
      className={joinClassNames(
        validator.getModifiers(modifiers),
        useColorModeModifier(),
        useVisualRefreshModifier(),
        'c-real-time-search',
        { 'm-disabled': disabled, 'm-dirty': hasText },
        useCompactModifiers(),
        useBackgroundModifiers(),
        modifiersToClassNames(useNewBrandingModifiers()),
      )}
    >
      <input
        ref={input}
        className="c-real-time-search__input"
        type="search"
        autoComplete="off"
        name={name}
        value={text}
        placeholder={placeholder}
        disabled={disabled}
        aria-required={false}
        aria-invalid={false}
        aria-label={isEmptyList ? localize('core.noResultsFound') : ariaLabel}
        {...comboboxAttributes}
        onChange={({ target }) => {
          // This cancels the previous timer, so it has to come before the start of the new one.
          // Three keys within the pause thus lead to one search.
          change(target.value);
          timer.start(search, debounce);
        }}
        onClick={(event) => {
          onClick?.(event);
          list.openBesideKeyboard();
        }}
        {...getSearchKeyHandlers({ search, clear, list })}
        onFocus={onFocus}
        onBlur={onBlur}
      />
      {hasText && !disabled && (
        <ClearButton
          className="c-real-time-search__clear-button"
          trackingId="689d95dd-05ac-4a1e-85e9-e64a6a0b7b27"
          onClick={clear}
        />
      )}
      <Icon icon="icon-search" />
      {list.popover}
    </label>
  );
}
RealTimeSearchInput.displayName = 'RealTimeSearchInput';
