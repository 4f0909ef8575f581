/*
 * Holds the text of a search field and hands it to the caller on request, while a suggestion list
 * can open beside it. Each edit passes through `change`, which stores the text and then reports
 * it, so clearing and typing follow the same path. Key events go to `getSearchKeyHandlers`, which
 * picks between clearing, searching and moving through the list. The input element is shared: the
 * caller's ref, the focus calls here and the placement of the list depend on the same `input`.
 */
import { localize } from '@tovu/i18n';
import { type FocusEvent, type Ref, useEffect } from 'react';
import { joinClassNames, type ModifiersValue } from '../../../core/react/classNames';
import { useBackgroundModifiers } from '../../../core/react/hooks/modifierHooks';
import { useFollowedValue } from '../../../core/react/hooks/useFollowedValue';
import { useSharedRef } from '../../../core/react/hooks/useSharedRef';
import { ModifiersValidator } from '../../../core/react/ModifiersValidator';
import { useCompactModifiers } from '../../density/useDensity';
import { Icon } from '../../icons/Icon';
import { ClearButton } from './ClearButton';
import { getSearchKeyHandlers } from './getSearchKeyHandlers';
import type { SuggestionsOptions } from './searchSuggestion';
import { useSuggestionList } from './useSuggestionList';
import './searchFields.css';
import '../texts';

const validator = new ModifiersValidator({ 'm-no-max-width': true });

export interface SearchInputProps extends SuggestionsOptions {
  value?: string | null;
  name?: string;
  placeholder?: string;
  ariaLabel?: string;
  labelledBy?: string;
  disabled?: boolean;
  autoFocus?: boolean;
  onChange?: (text: string) => void;
  onSearch: (text: string) => void;
  /** Called when the clear button or Escape has emptied the field. */
  onClear?: () => void;
  /** Called when the focus leaves the empty field. */
  onBlur?: (event: FocusEvent) => void;
  searchInputRef?: Ref<HTMLInputElement>;
  isSuggestionsFullWidth?: boolean;
  modifiers?: ModifiersValue;
}

/** A search field that searches when the user presses Enter or clicks the search button. */
export function SearchInput({
  value,
  name,
  placeholder,
  ariaLabel,
  labelledBy,
  disabled = false,
  autoFocus = false,
  onChange,
  onSearch,
  onClear,
  onBlur,
  searchInputRef,
  isSuggestionsFullWidth = false,
  modifiers,
  ...suggestionsOptions
}: SearchInputProps) {
  // Null and undefined become an empty string, so the input element stays controlled and the
  // comparisons with `''` below hold.
  const [text, setText] = useFollowedValue(value ?? '');
  // `setInput` is attached to the element, and `input` is what the effect, `clear` and the
  // suggestion list read. It is empty until the element is mounted, hence the optional calls.
  const [input, setInput] = useSharedRef(searchInputRef);
  useEffect(() => {
    if (autoFocus) input.current?.focus();
  }, [autoFocus, input]);
  // The rest props are the suggestion options. Without `suggestions`, `list.popover` is undefined
  // and nothing is rendered for it.
  const list = useSuggestionList({
    ...suggestionsOptions,
    input,
    isMatchFieldWidth: isSuggestionsFullWidth,
  });

  const change = (newText: string) => {
    setText(newText);
    onChange?.(newText);
  };
  // Reports in a fixed order: `onChange('')` first, then `onClear`, so a caller that stores the
  // text already has the empty one when `onClear` runs.
  const clear = () => {
    change('');
    // The clear button disappears once the text is empty. Without this line, the focus would be
    // lost together with the clicked button.
    input.current?.focus();
    onClear?.();
  };
  // Passes the text as it stands, without trimming, and also when it is empty.
  const search = () => onSearch(text);

  const handleBlur = (event: FocusEvent) => {
    const { currentTarget: field, target, relatedTarget } = event;
    // Ignores events of the suggestions, which are rendered elsewhere, but bubble up to this field.
    const isLeaving = field.contains(target) && !field.contains(relatedTarget);
    // Moving from the input to one of the buttons inside the field isn't leaving. When nothing
    // receives the focus, `relatedTarget` is null, `contains(null)` is false, and the field counts
    // as left.
    if (isLeaving && !text) onBlur?.(event);
  };

  return (
    // biome-ignore lint/a11y/useSemanticElements: a `search` element couldn't stand in a line of text or in a label.
    <span
      role="search"
      aria-label={ariaLabel || undefined}
      className={joinClassNames(
        validator.getModifiers(modifiers),
        useBackgroundModifiers(),
        'c-search-field',
        { 'm-disabled': disabled, 'm-dirty': text !== '' },
        useCompactModifiers(),
      )}
      onBlur={handleBlur}
    >
      <input
        ref={setInput}
        type="search"
        className="c-search-field__input"
        name={name}
        disabled={disabled}
        value={text}
        autoComplete="off"
        aria-required={false}
        aria-invalid={false}
        placeholder={placeholder}
        aria-label={ariaLabel || undefined}
        aria-labelledby={labelledBy || undefined}
        onChange={({ target }) => change(target.value)}
        onFocus={list.openBesideKeyboard}
        onClick={() => list.openLater()}
        {...getSearchKeyHandlers({ search, clear, list })}
      />
      {text && (
        <ClearButton
          className="c-search-field__clear-button"
          trackingId="235ee9e7-b9fb-49db-8d2d-336aeb833285"
          isDisabled={disabled}
          onClick={clear}
        />
      )}
      <button
        type="button"
        className="c-search-field__search-button"
        title={localize('core.search')}
        aria-label={localize('core.search')}
        data-test="search-button"
        data-tracking-id="ada22988-6db4-410e-8206-e795d6cbb888"
        disabled={disabled}
        onClick={search}
      >
        <Icon icon="icon-search" />
      </button>
      {list.popover}
    </span>
  );
}
SearchInput.displayName = 'SearchInput';
