/*
 * Shows the totals of one group in a side panel, below a list of the groups that lead to it.
 * GroupLine writes each group as a label and a value, and the visible columns then follow with
 * their totals. All data comes in through props, and the plan supplies the columns, the converters
 * and the report context.
 */
import { localize } from '@tovu/i18n';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { SidePanel } from '../../../components/popups/SidePanel';
import { withColon } from '../../../core/text/punctuation';
import { CellValue } from '../../converters/CellValue';
import { getColumnLabel, getGroupLabel } from '../../model/columns/reportColumnUtils';
import type { ReportDataRow } from '../../model/reportRecords';
import { listGroupColumns } from '../grid/rows/describeRow';
import { GroupTotalCell } from '../grid/rows/GroupTotalCell';
import { getNonPictureColumns } from '../rowFunctions';
import type { RowPlan } from '../useRowPlan';
import '../../../components/buttons/texts';
import './totalsPanels.css';

interface GroupTotalsPanelProps {
  /** The report's columns and settings. A prop, as side panels are rendered outside the report's context. */
  plan: RowPlan;
  popupTitle: string;
  /** The header rows of all groups that contain the group, from the outermost, and its own. */
  groupsStack: readonly ReportDataRow[];
  /**
   * May be undefined, in which case the panel shows only the list of groups.
   */
  totals: ReportDataRow['totals'];
  /**
   * Called by both the header's close control and the footer's button.
   */
  close?: () => void;
}

export function GroupTotalsPanel({
  popupTitle,
  groupsStack,
  totals = {},
  plan,
  close,
}: GroupTotalsPanelProps) {
  // The totals appear in the order of the visible columns, whatever the order of their keys. A
  // column with no entry or an empty list is skipped, and so are the totals of a column that isn't
  // visible.
  return (
    <SidePanel ariaTitle={popupTitle}>
      <SidePanel.Header title={popupTitle} onClose={close} />
      <SidePanel.Body>
        <div className="groups-stack-list">
          {groupsStack.map((group) => (
            <GroupLine key={group.rowKey} plan={plan} group={group} />
          ))}
        </div>
        {plan.visibleColumns
          .filter(({ name }) => totals[name]?.length)
          .map((column) => (
            <div key={column.name} className="report-totals-list-item">
              <span className="label">{withColon(getColumnLabel(column))}</span>
              <div className="value">
                <GroupTotalCell columnName={column.name} dataTotals={totals} />
              </div>
            </div>
          ))}
      </SidePanel.Body>
      <SidePanel.Footer>
        <StyledButton
          label={localize('actions.close')}
          trackingId="a32b7060-ebc2-4efd-9de6-e8675c1777c0"
          onClick={close}
        />
      </SidePanel.Footer>
    </SidePanel>
  );
}

function GroupLine({ plan, group }: { plan: RowPlan; group: ReportDataRow }) {
  // A row that isn't a group header has no name to look up columns by, so it adds no line.
  if (!group._groupInfo) return null;
  const columns = listGroupColumns(plan.groupedColumns, group._groupInfo.name);
  // Pictures and controls are left out of the value, but the label is still built from all columns
  // of the group.
  const values = getNonPictureColumns(columns).filter(({ control }) => !control);
  return (
    <div className="groups-stack-list-item">
      <span className="label">
        {withColon(getGroupLabel({ group: group._groupInfo, columns }))}
      </span>{' '}
      <span className="value">
        <CellValue
          data={group}
          columns={values}
          reportContext={plan.reportContext}
          convertersFactoryInstance={plan.convert}
          isOverflowTable
        />
      </span>
    </div>
  );
}
