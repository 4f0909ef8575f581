import { localize } from '@tovu/i18n';
import { useEffect, useState } from 'react';
import { TableSearchBar } from '../../components/advanceTable/TableSearchBar';
import { StyledButton } from '../../components/buttons/StyledButton';
import { InlineMessages } from '../../components/messages/InlineMessages';
import { MenuPopover } from '../../components/popovers/menus/MenuPopover';
import { SelectUnified } from '../../components/selection/SelectUnified';
import type { ReportApiProps } from '../api/ReportApiProps';
import { AdditionalSettingsButton } from '../filters/specialSettings/AdditionalSettingsButton';
import { getColumnLabel } from '../model/columns/reportColumnUtils';
import { isLoading, ReportLoadingState } from '../model/ReportState';
import type { ReportColumn, ReportColumnFilter } from '../model/reportRecords';
import { buildActionItems } from './actions/reportActions';
import { toActionProps } from './actions/toActionProps';
import './ReportHeader.css';
import './texts';

type ReportHeaderProps = ReportApiProps & {
  title?: string;
  isShowReportTitle?: boolean;
  isCompactView: boolean;
};

/** The head of a report: what one looks at, notes, the search, and what can be done with the view. */
export function ReportHeader(props: ReportHeaderProps) {
  const { title, isShowReportTitle = true, inlineMessages, savedSettings, settingsId } = props;
  const { isModified, isEmbeddedReport, isDisplaySavedViewsSwitcher = true, loadingState } = props;
  const { onOpenSavedSettingsById, onSavedSettingsListUpdated, onRemoveMessage } = props;
  const hasSwitcher = isDisplaySavedViewsSwitcher && !isEmbeddedReport;
  useEffect(() => {
    // The switcher does without the others then.
    if (hasSwitcher) onSavedSettingsListUpdated().catch(console.error);
  }, [hasSwitcher, onSavedSettingsListUpdated]);
  const isExecuting = isLoading(loadingState);
  const views = savedSettings.length
    ? savedSettings.map(({ id, name }) => ({ value: String(id), label: name }))
    : [{ value: String(settingsId), label: props.reportViewName ?? '' }];

  return (
    <div className="c-report-header">
      {isShowReportTitle && title && <h2 className="c-report-header__title">{title}</h2>}
      {inlineMessages.length > 0 && (
        <InlineMessages>
          <InlineMessages.Messages
            messages={inlineMessages.map((message) => ({
              ...{ id: message.key, type: message.type, message: message.message as string },
              onDismiss: message.canDismiss ? () => onRemoveMessage(message) : undefined,
            }))}
          />
        </InlineMessages>
      )}
      <div className="c-report-header__row">
        <ReportSearch {...props} />
        {hasSwitcher && (
          <SelectUnified
            value={String(settingsId)}
            options={views}
            ariaLabel={localize('reports.view')}
            onChange={(id) => void onOpenSavedSettingsById(Number(id)).catch(() => {})}
          />
        )}
        {loadingState === ReportLoadingState.LOADING_PREVENTED && (
          <StyledButton
            label={localize('reports.runReport')}
            onClick={() => void props.onRunReport()}
          />
        )}
        {!isEmbeddedReport && (
          <>
            <StyledButton
              label={localize('reports.resetView')}
              disabled={!isModified || isExecuting}
              onClick={() => void props.onReset()}
            />
            <AdditionalSettingsButton
              appearance="icon-button"
              selectors={props.selectors}
              onApply={toActionProps(props).onApplySelectors}
            />
            <MenuPopover
              ariaLabel={localize('core.reportActions')}
              iconClasses="icon-more-actions"
              hideIfEmpty
              menuItems={buildActionItems(toActionProps(props))}
            />
          </>
        )}
      </div>
    </div>
  );
}

const isSearchable = ({ filterable, filter, repeatableColumns }: ReportColumn) =>
  Boolean(filterable) &&
  !repeatableColumns &&
  (!filter?.operators || filter.operators.some(({ name }) => name === 'like'));

interface Search {
  q: string;
  column?: string;
  /** What the view filters there itself. */
  own?: ReportColumnFilter;
}

/** Looks for a text in one column. What the view filters there itself comes back afterwards. */
function ReportSearch({ columns, filters, onColumnFilterChange }: ReportHeaderProps) {
  const [search, setSearch] = useState<Search>({ q: '' });
  const searchable = columns.filter(isSearchable);
  if (searchable.length === 0) return null;
  const change = async ({ q = search.q, column = search.column }: Partial<Search>) => {
    const isOther = column !== search.column;
    const own = isOther || !search.q ? filters[column ?? ''] : search.own;
    setSearch({ q, column, own });
    onColumnFilterChange([
      ...(isOther && search.q && search.column ? [search.own ?? clear(search.column)] : []),
      ...(column ? [q ? like(column, q) : (own ?? clear(column))] : []),
    ]);
  };
  const options = searchable.map((column) => ({
    value: column.name,
    label: getColumnLabel(column),
  }));
  // Reset and other views take it away.
  const isApplied = filters[search.column ?? '']?.values?.[0] === search.q;
  const request = {
    ...search,
    q: isApplied ? search.q : '',
    pagination: { pageNumber: 1, rowsOnPage: 1 },
  };
  return <TableSearchBar search={{ request, search: change }} options={options} />;
}

const like = (field_name: string, text: string): ReportColumnFilter => ({
  ...{ field_name, operator: { name: 'like' }, values: [text] },
});
const clear = (field_name: string): ReportColumnFilter => ({
  ...{ field_name, operator: { name: 'like' }, values: [] },
});
