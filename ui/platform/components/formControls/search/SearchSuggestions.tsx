/*
 * Shows groups of suggestions below a search field and moves the focus among them with the
 * keyboard. One key handler serves two sources: the items pass it their own events, and the field
 * passes its events through the handle in `suggestionsApiRef`. Where the focus is at that moment
 * decides what a key does, so no selected index is kept in state. Choosing an item only calls
 * `onSuggestionClick`; closing is left to the owner of the open state, who is told through
 * `onCloseSuggestions`.
 */
import { localize } from '@tovu/i18n';
import { type KeyboardEvent, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { classNames, findFocusableItems, getActiveElement } from '../../../core/dom/domUtils';
import { getKeyCode } from '../../../core/dom/getKeyCode';
import { Device } from '../../../core/shell/Device';
import { KEY_CODES } from '../../../core/UiConstants';
import { Button } from '../../buttons/Button';
import { HtmlContent } from '../../display/HtmlContent';
import { NoData } from '../../display/NoData';
import { Spinner } from '../../display/Spinner';
import { withThemedStyles } from '../../theming/withThemedStyles';
import type { SearchSuggestion, SuggestionsOptions } from './searchSuggestion';
import './SearchSuggestions.css';
import '../texts';

export interface SearchSuggestionsHandle {
  /** Called by the search field for its key events, so that the arrow keys lead to the suggestions. */
  onInputKeyDownPress(event: KeyboardEvent): void;
}

interface SearchSuggestionsProps extends SuggestionsOptions {
  id?: string;
  suggestionsApiRef?: Ref<SearchSuggestionsHandle>;
  onCloseSuggestions?: () => void;
  /** The search field, to which the focus returns. */
  relativeTo?: HTMLElement | null;
  /** Whether the list of suggestions is as wide as the search field. */
  isMatchFieldWidth?: boolean;
  className?: string;
}

/**
 * Adds the theme's colour to the item that is hovered or holds the focus. A theme without that
 * colour yields no rule, which leaves the stylesheet in charge.
 */
const withHoverColor = withThemedStyles<object>(({ theme }) => {
  const color = theme.main?.tertiary2;
  const item = '.c-search-suggestions__group-item-wrapper:is(:hover, :focus-within)';
  return color && `${item} { background: ${color} !important; }`;
});

/** Results to choose from, below a search field. */
export const SearchSuggestions = withHoverColor(function SearchSuggestions({
  id,
  suggestions = [],
  isSearching,
  onSuggestionClick,
  suggestionsApiRef,
  onCloseSuggestions,
  relativeTo,
  isMatchFieldWidth = true,
  className,
}: SearchSuggestionsProps) {
  const list = useRef<HTMLUListElement>(null);
  // Measured once, when the list mounts, so a later resize of the field doesn't change it. Without
  // a field the width is undefined, and neither the inline style nor the matching class applies.
  const [width] = useState(() => (isMatchFieldWidth ? relativeTo?.offsetWidth : undefined));

  const handleKeyDown = (event: KeyboardEvent) => {
    // Looks the items up at each key press, because results can change between two presses. The
    // index is -1 while the focus is in the search field.
    const items = list.current ? findFocusableItems(list.current) : [];
    const index = items.indexOf(getActiveElement() as HTMLElement);
    // Prevents the default even if there is nothing to focus, so the arrow keys don't move the
    // caret or scroll the page.
    const focus = (next: number) => {
      event.preventDefault();
      items[next]?.focus();
    };
    switch (getKeyCode(event)) {
      case KEY_CODES.UP_ARROW:
        // From the field (-1) or the first item (0), this goes to the last one: with 3 items, 3 -
        // 1 = 2. From index 2 it goes to 1.
        return focus((index <= 0 ? items.length : index) - 1);
      case KEY_CODES.DOWN_ARROW:
        // From the field, -1 + 1 gives the first item. From the last of 3 items, 3 % 3 = 0 wraps
        // round to the first. Without items the result is NaN, which finds nothing to focus.
        return focus((index + 1) % items.length);
      case KEY_CODES.ESCAPE:
        event.preventDefault();
        relativeTo?.focus();
        return onCloseSuggestions?.();
      case KEY_CODES.TAB:
        // Focuses the search field first, so that Tab then moves to the element that follows the field.
        relativeTo?.focus();
        return onCloseSuggestions?.();
      // Matches a single character other than a space, or Backspace; names such as "Enter" are too
      // long. The default isn't prevented, so the character lands in the field that has just
      // received the focus.
      default:
        // Typing continues in the search field. Enter and Space click the focused button.
        if (index >= 0 && /^([^ ]|Backspace)$/.test(event.key)) relativeTo?.focus();
    }
  };
  // Has no dependency list, so the handle is renewed on each render and its handler uses the
  // current `relativeTo` and `onCloseSuggestions`.
  useImperativeHandle(suggestionsApiRef, () => ({ onInputKeyDownPress: handleKeyDown }));

  const renderSuggestion = (suggestion: SearchSuggestion) => {
    const defaultSuggestionElem = (
      <SearchSuggestionItem
        suggestion={suggestion}
        onClick={() => onSuggestionClick?.(suggestion)}
      />
    );
    // The key handler sits on the list item, not on the button, so keys also work in whatever
    // `renderItem` returns, as long as its key events bubble.
    return (
      <li
        key={suggestion.id}
        className={classNames(
          'm-reset-styles c-search-suggestions__group-item-wrapper',
          suggestion.className,
        )}
        data-suggestions-item
        onKeyDown={handleKeyDown}
      >
        {suggestion.renderItem
          ? suggestion.renderItem({
              defaultSuggestionElem,
              suggestion,
              onSuggestionClick,
              onCloseSuggestions,
            })
          : defaultSuggestionElem}
      </li>
    );
  };

  // While a search runs, a spinner replaces the earlier results, and the message for an empty list
  // waits until the search has ended.
  return (
    <ul
      ref={list}
      id={id}
      className={classNames('c-search-suggestions', className, width && 'm-match-container-width')}
      style={{ width, maxWidth: width }}
    >
      {isSearching ? (
        <li>
          <Spinner size={2} />
        </li>
      ) : (
        suggestions.map(({ id, label, items }) => (
          <li key={id} className="c-search-suggestions__group">
            {label && <span className="c-search-suggestions__group-title">{label}</span>}
            <ul className="c-search-suggestions__group-items">{items.map(renderSuggestion)}</ul>
          </li>
        ))
      )}
      {!isSearching && suggestions.length === 0 && (
        <li className="c-search-suggestions__no-results">
          <NoData hasNoBorder message={localize('core.noResultsFound')} />
        </li>
      )}
    </ul>
  );
});

interface SearchSuggestionItemProps {
  suggestion: SearchSuggestion;
  onClick: () => void;
}

/**
 * Renders the element that `renderItem` receives as its default. The click handler is already
 * bound to the suggestion, so a custom renderer can place the element without wiring it up.
 */
function SearchSuggestionItem({ suggestion, onClick }: SearchSuggestionItemProps) {
  const { id, label, subLabel, isViewAll, search_type } = suggestion;
  const className = classNames('c-search-suggestions__group-item', isViewAll && 'm-view-all');
  const subtitle = (
    <HtmlContent
      containerTag="div"
      className="c-search-suggestions__group-item-subtitle"
      content={subLabel}
    />
  );
  // Shows a company as plain text in the phone app, which can't switch to another company.
  if (search_type === 'Companies' && Device.hybrid) {
    // Without a button there is no click to handle, and the arrow keys have no button to stop at
    // here.
    return (
      <div className={className} data-suggestion-id={id}>
        <HtmlContent
          containerTag="div"
          className="c-search-suggestions__group-item-title-readonly"
          content={label}
        />
        {subtitle}
      </div>
    );
  }
  return (
    <Button
      noPresetStyles
      buttonClasses={className}
      attrs={{ 'data-suggestion-id': id }}
      trackingId="ef6dc742-0057-42b0-a7aa-3a340164aa99"
      onClick={onClick}
    >
      <HtmlContent
        containerTag="div"
        className="c-search-suggestions__group-item-title"
        content={label}
      />
      {subtitle}
    </Button>
  );
}
