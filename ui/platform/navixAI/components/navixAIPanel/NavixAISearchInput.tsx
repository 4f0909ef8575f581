/*
 * Draws a controlled search field: the caller keeps the text, gets every edit through `onChange`
 * and passes it back as `value`. The search button and the key handlers share one function that
 * hands the current `value` to `onSearch`. The text goes out as typed, blanks included, so the
 * receiver decides what counts as a question.
 */
import { localize } from '@tovu/i18n';
import { type FocusEventHandler, type MouseEventHandler, useEffect, useRef } from 'react';
import { ClearButton } from '../../../components/formControls/search/ClearButton';
import { getSearchKeyHandlers } from '../../../components/formControls/search/getSearchKeyHandlers';
import { Icon } from '../../../components/icons/Icon';
import { classNames } from '../../../core/dom/domUtils';
import { useBackgroundModifiers } from '../../../core/react/hooks/modifierHooks';
import { NAVIX_AI_PANEL_TRACKING_IDS } from './trackingIds';
import '../../../components/formControls/search/searchFields.css';
import './texts';

interface NavixAISearchInputProps {
  value: string;
  name?: string;
  placeholder?: string;
  ariaLabel?: string;
  isDisabled?: boolean;
  autoFocus?: boolean;
  onChange(value: string, name?: string): void;
  onSearch(value: string): void;
  onFocus?: FocusEventHandler;
  onClick?: MouseEventHandler;
}

/**
 * The key handlers take a list to pass keys on to. This field has no suggestions, so its list
 * ignores them.
 */
const NO_LIST = { handleKeyDown: () => {} };

/** A search field for whole questions. Escape doesn't clear the field. */
export function NavixAISearchInput({
  value,
  name,
  placeholder = localize('core.search'),
  ariaLabel = localize('core.search'),
  isDisabled = false,
  autoFocus = false,
  onChange,
  onSearch,
  onFocus,
  onClick,
}: NavixAISearchInputProps) {
  const input = useRef<HTMLInputElement>(null);
  useEffect(() => {
    // A disabled input can't take the focus. Since `isDisabled` is a dependency, a field that is
    // enabled later gets the focus then.
    if (autoFocus && !isDisabled) input.current?.focus();
  }, [autoFocus, isDisabled]);
  const search = () => {
    // The key handlers call this without going through the button, so the button's `disabled`
    // alone wouldn't stop them.
    if (!isDisabled) onSearch(value);
  };
  return (
    <label
      className={classNames(
        'c-navix-ai-search c-search-field m-no-max-width',
        { 'm-disabled': isDisabled, 'm-dirty': value !== '' },
        useBackgroundModifiers(),
      )}
    >
      <input
        ref={input}
        type="search"
        className="c-search-field__input"
        name={name}
        value={value}
        disabled={isDisabled}
        placeholder={placeholder}
        autoComplete="off"
        aria-label={ariaLabel}
        aria-required
        aria-invalid={false}
        onChange={({ target }) => onChange(target.value, name)}
        onFocus={onFocus}
        onClick={onClick}
        {...getSearchKeyHandlers({ search, list: NO_LIST })}
      />
      {value && (
        <ClearButton
          className="c-search-field__clear-button"
          trackingId={NAVIX_AI_PANEL_TRACKING_IDS.SEARCH_INPUT_CLEAR}
          isDisabled={isDisabled}
          onClick={() => {
            onChange('', name);
            // The clear button goes away with the text, so the focus moves to the input instead of
            // getting lost.
            input.current?.focus();
          }}
        />
      )}
      <button
        type="button"
        className="c-search-field__search-button"
        title={localize('core.search')}
        aria-label={localize('core.search')}
        data-tracking-id={NAVIX_AI_PANEL_TRACKING_IDS.SEARCH_INPUT_SUBMIT}
        disabled={isDisabled}
        onClick={search}
      >
        <Icon icon="icon-search" />
      </button>
    </label>
  );
}
