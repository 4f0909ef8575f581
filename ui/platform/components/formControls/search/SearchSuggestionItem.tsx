/*
 * Draws one suggestion, with a label and a sublabel that are rendered as HTML. Normally it is a
 * button that reports a click to its parent; a company in the phone app becomes static content
 * instead. Both forms carry the same class and `data-suggestion-id`, so only the title's class
 * tells them apart.
 */
import { classNames } from '../../../core/dom/domUtils';
import { Device } from '../../../core/shell/Device';
import { Button } from '../../buttons/Button';
import { HtmlContent } from '../../display/HtmlContent';
import type { SearchSuggestion } from './searchSuggestion';

interface SearchSuggestionItemProps {
  suggestion: SearchSuggestion;
  onClick: () => void;
}

export function SearchSuggestionItem({ suggestion, onClick }: SearchSuggestionItemProps) {
  const { id, label, subLabel, isViewAll, search_type } = suggestion;
  const className = classNames('c-search-suggestions__group-item', isViewAll && 'm-view-all');
  const subtitle = (
    <HtmlContent
      containerTag="div"
      className="c-search-suggestions__group-item-subtitle"
      content={subLabel}
    />
  );
  // The phone app can't switch to another company by itself.
  if (search_type === 'Companies' && Device.hybrid) {
    // There is no button here and `onClick` isn't passed on, so clicking does nothing.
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
  // `onClick` gets no suggestion as an argument, so the parent has to bind it beforehand.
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
