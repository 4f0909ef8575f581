/*
 * Shows three tabs of expressions that a user can insert into a custom column, narrowed by one
 * search text. Functions and columns are loaded and pass through a step that shows a spinner or a
 * failure, while constants are fixed and go straight to the list. The list filters its groups and
 * draws one clickable item per match. A click travels back through `onSelectExpression`, which
 * gets the text to paste and not the displayed name. The choice props pass unchanged from the
 * outer component to each item, so the rules for disabled and selected items are kept in one place
 * at the bottom.
 */
import { localize } from '@tovu/i18n';
import { memo, useCallback, useState } from 'react';
import { NoData } from '../../../../components/display/NoData';
import { Spinner } from '../../../../components/display/Spinner';
import { Expression } from '../../../../components/expressions/Expression';
import { RealTimeSearchInput } from '../../../../components/formControls/search/RealTimeSearchInput';
import { LoadFailure } from '../../../../components/messages/LoadFailure';
import { Tooltip } from '../../../../components/popovers/tooltips/Tooltip';
import { TabsNav } from '../../../../components/tabs/TabsNav';
import { useAsync } from '../../../../core/react/hooks/commonHooks';
import { ExpressionsService } from '../../../../services/expressions/ExpressionsService';
import type {
  ExpressionGroup,
  ExpressionItem,
} from '../../../../services/expressions/ExpressionsTransformer';
import type { ManageCustomColumnsProps } from '../showManageCustomColumnsPopup';
import {
  AVAILABLE_CONSTANTS,
  AVAILABLE_EXPRESSION_TABS,
  AvailableColumnsTransformer,
  filterGroups,
  type SearchedField,
} from './expressionLists';
import '../texts';
import './AvailableExpressions.css';

interface ExpressionChoice {
  /** Whether a custom column is expanded, so that the user can insert an expression. */
  isAllowExpressionSelection: boolean;
  /**
   * In this mode, an item without `advancedCustomColumnSupport` is disabled. In the other mode,
   * that flag has no effect.
   */
  isAdvancedCustomColumnMode: boolean;
  /** Called with an empty text if the column can't use the expression. */
  onSelectExpression: (expressionText: string) => void;
  onToggleExpressionHover?: (isHovered: boolean) => void;
  /** The selected expression, in a popup where the user selects one first and then applies it. */
  selectedExpressionText?: string;
}

export interface AvailableExpressionsProps
  extends ExpressionChoice,
    Pick<ManageCustomColumnsProps, 'fieldsProvider'> {
  /** The title of the expanded custom column, into which the user inserts expressions. */
  expandedColumnName?: string;
}

const { FUNCTIONS, CONSTANTS, COLUMNS } = AVAILABLE_EXPRESSION_TABS;
/**
 * A single group with an empty name, because the list draws a heading only for a named group. As a
 * module constant it is the same array on every render, which lets the memoized list skip needless
 * work.
 */
const CONSTANT_GROUPS = [{ groupName: '', items: AVAILABLE_CONSTANTS }];
/**
 * Defined outside the component so that `useAsync` gets the same function on every render. The
 * loader of the columns has the same need, but depends on a prop, so it uses `useCallback`
 * instead.
 */
const loadFunctions = () => ExpressionsService.getFunctions();

/** The functions, constants and columns that an expression can contain, with a common search. */
export const AvailableExpressions = memo(function AvailableExpressions({
  fieldsProvider,
  expandedColumnName,
  ...choice
}: AvailableExpressionsProps) {
  const [tab, setTab] = useState<string>(FUNCTIONS);
  // Kept above the tabs, so the text still applies after the user switches to another tab.
  const [searchQuery, setSearchQuery] = useState('');
  // Both results are held here and not in the lists, because a list is unmounted when its tab is
  // left. Data that has been loaded is therefore still there when the user comes back.
  const functions = useAsync(loadFunctions);
  const columns = useAsync(
    useCallback(async () => {
      const { fields } = await fieldsProvider();
      return [{ groupName: '', items: AvailableColumnsTransformer.transformColumns(fields) }];
    }, [fieldsProvider]),
  );
  // `choice` holds every prop except the two taken out above, so a new prop in `ExpressionChoice`
  // reaches the items without a change here.
  const list = { ...choice, searchQuery };
  return (
    <div className="c-available-expressions">
      <TabsNav
        items={[
          { id: FUNCTIONS, label: localize('reports.functions') },
          { id: CONSTANTS, label: localize('reports.constants') },
          { id: COLUMNS, label: localize('reports.columns') },
        ]}
        selectedItemId={tab}
        onNavigate={setTab}
      />
      {expandedColumnName && (
        <p className="c-available-expressions__column">
          {localize('reports.expressionParametersForCustomColumn', [expandedColumnName])}
        </p>
      )}
      <RealTimeSearchInput
        modifiers="m-no-max-width"
        placeholder={localize('core.search')}
        onSearch={setSearchQuery}
      />
      <div className="c-available-expressions__expressions-list-wrapper">
        {tab === FUNCTIONS && <LoadedExpressions {...list} loaded={functions} />}
        {tab === CONSTANTS && <ExpressionsList {...list} groups={CONSTANT_GROUPS} />}
        {tab === COLUMNS && <LoadedExpressions {...list} loaded={columns} isLabelSearched />}
      </div>
    </div>
  );
});
AvailableExpressions.displayName = 'AvailableExpressions';

interface ListProps extends ExpressionChoice {
  searchQuery: string;
  /** Whether the search includes the labels of the expressions, and not only their names. */
  isLabelSearched?: boolean;
}

interface LoadedProps extends ListProps {
  loaded: {
    data?: readonly ExpressionGroup[];
    isLoading: boolean;
    refresh: () => Promise<unknown>;
  };
}

/**
 * Tells three outcomes apart in a fixed order: loading, data, failure. Failure is simply the
 * absence of data once loading has ended, so the loading check must come first. An empty array
 * counts as data and leads to the message for no results. The rejection of `refresh` is swallowed
 * to avoid an unhandled rejection if another try fails.
 */
function LoadedExpressions({ loaded: { data, isLoading, refresh }, ...list }: LoadedProps) {
  if (isLoading) return <Spinner />;
  if (data) return <ExpressionsList {...list} groups={data} />;
  return (
    <LoadFailure
      text="reports.expressionsNotLoaded"
      onTryAgain={() => void refresh().catch(() => {})}
    />
  );
}

const ExpressionsList = memo(function ExpressionsList({
  groups,
  searchQuery,
  isLabelSearched = false,
  ...choice
}: ListProps & { groups: readonly ExpressionGroup[] }) {
  // Labels are searched only on request. The constant `RowNum` has the label `1`: on its tab, the
  // query `row` finds it, but `1` doesn't.
  const keys: SearchedField[] = isLabelSearched ? ['label', 'value'] : ['value'];
  const found = filterGroups({ searchQuery, keys }, groups);
  if (!found.length) return <NoData message={localize('core.searchNoResultsParams')} />;
  return found.map(({ groupName, items }) => (
    <section key={groupName} aria-label={groupName || undefined}>
      {groupName && (
        <div className="c-available-expressions__expressions-list-group-label">{groupName}</div>
      )}
      {items.map((item) => (
        <ChoosableExpression
          key={item.value}
          item={item}
          searchQuery={searchQuery}
          isLabelSearched={isLabelSearched}
          {...choice}
        />
      ))}
    </section>
  ));
});
ExpressionsList.displayName = 'ExpressionsList';

interface ChoosableExpressionProps extends ListProps {
  item: ExpressionItem;
}

function ChoosableExpression({
  item: { paste, advancedCustomColumnSupport, ...item },
  searchQuery,
  isLabelSearched,
  isAllowExpressionSelection,
  isAdvancedCustomColumnMode,
  selectedExpressionText,
  onSelectExpression,
  onToggleExpressionHover,
}: ChoosableExpressionProps) {
  // Support matters only in advanced mode: `RowNum`, which lacks it, is disabled there and enabled
  // in basic mode.
  const isDisabled = isAdvancedCustomColumnMode && !advancedCustomColumnSupport;
  // `isSelected` has three states: undefined where the popup has no selection at all, otherwise
  // true or false. An empty selected text therefore means that selection is in use but no item
  // with a text has been picked.
  const expression = (
    <Expression
      {...item}
      isLabelSearched={isLabelSearched}
      isDisabled={isDisabled}
      query={searchQuery}
      isSelected={
        selectedExpressionText === undefined ? undefined : selectedExpressionText === paste
      }
      onClick={() => {
        // Without an expanded column, a click does nothing. A disabled item sends an empty text
        // instead of its own, which in `MobileAddExpressionPopup` clears an earlier pick and so
        // disables the apply button.
        if (isAllowExpressionSelection) onSelectExpression(isDisabled ? '' : paste);
      }}
      onHover={onToggleExpressionHover}
    />
  );
  // The tooltip tells the user to select a column first, so it is added only while there is none
  // to insert into.
  if (isAllowExpressionSelection) return expression;
  return (
    <Tooltip text={localize('reports.noColumnSelectedWarningMessage')} isTabbable={false}>
      {expression}
    </Tooltip>
  );
}
