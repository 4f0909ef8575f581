/*
 * Shows groups of expressions under a search field and reports the one that is clicked. Loading
 * and failure take the place of the whole catalogue, in that order; otherwise the typed query
 * narrows the groups. The component keeps only the query, while the selection and the data belong
 * to its parent.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { containsIgnoreCase } from '../../core/text/stringUtils';
import type { ExpressionGroup } from '../../services/expressions/ExpressionsTransformer';
import { NoData } from '../display/NoData';
import { Spinner } from '../display/Spinner';
import { RealTimeSearchInput } from '../formControls/search/RealTimeSearchInput';
import { FailureNotice } from '../messages/FailureNotice';
import { Expression } from './Expression';
import './texts';
import './expressions.css';

export interface ExpressionCatalogueProps {
  /** A text above the catalogue of expressions that says what the catalogue contains. */
  columnMessage?: string;
  functions: readonly ExpressionGroup[];
  isLoading?: boolean;
  /** Loads the catalogue of expressions again. Only set if loading has failed. */
  onRetry?: () => void;
  expressionType: string;
  /**
   * Gets the text to insert as paste and the item's value as name. The two can differ, and the
   * name is what selectedExpression is compared with.
   */
  onSelectExpression: (paste: string, expressionType: string, name?: string) => void;
}

interface ExpressionsSearchProps extends ExpressionCatalogueProps {
  /** The name of the expression that is selected in the catalogue. */
  selectedExpression?: string;
}

/** The catalogue of what can be inserted into an expression, with a search field. */
export function ExpressionsSearch({
  columnMessage,
  functions,
  isLoading,
  onRetry,
  selectedExpression,
  onSelectExpression,
  expressionType,
}: ExpressionsSearchProps) {
  // Stands before the early returns, since React needs the same hooks in each render.
  const [query, setQuery] = useState('');
  if (isLoading) return <Spinner />;
  if (onRetry) {
    return (
      <FailureNotice onTryAgain={onRetry}>{localize('core.catalogueNotLoaded')}</FailureNotice>
    );
  }

  // Only an item's value is searched, not its group's name: rt.o keeps Start.Of and drops Today.
  // Groups left without items go too, so the list is empty exactly when NoData has to be shown.
  const groups = functions
    .map(({ groupName, items }) => ({
      groupName,
      items: items.filter(({ value }) => containsIgnoreCase(value, query)),
    }))
    .filter(({ items }) => items.length > 0);
  return (
    <div className="c-expression-search">
      <p>{columnMessage}</p>
      <RealTimeSearchInput placeholder={localize('core.search')} onSearch={setQuery} />
      <div className="c-expression-search__expressions-list-wrapper">
        {groups.length === 0 && <NoData message={localize('core.searchNoResultsParams')} />}
        {groups.map(({ groupName, items }) => (
          <section key={groupName} aria-label={groupName}>
            <div className="c-available-expressions__expressions-list-group-label">{groupName}</div>
            {items.map((item) => (
              <Expression
                key={item.value}
                {...item}
                query={query}
                isSelected={item.value === selectedExpression}
                onClick={() => onSelectExpression(item.paste, expressionType, item.value)}
              />
            ))}
          </section>
        ))}
      </div>
    </div>
  );
}
