/*
 * Shows the totals of a group's header row, column by column, and supplies the helpers that the
 * rows of overall totals share with it. Every value passes through `toText`, so a value of another
 * type leaves an empty text instead of an error.
 */
import { Fragment } from 'react';
import { withColon } from '../../../../core/text/punctuation';
import type { ReportColumn, ReportGroupTotal, ReportTotalsRow } from '../../../model/reportRecords';
import { ImageView } from '../../../widgets/images/ImageView';

interface GroupTotalCellProps {
  columnName: string;
  dataTotals?: Readonly<Record<string, readonly ReportGroupTotal[]>>;
}

/** The totals of one column within a group. */
export function GroupTotalCell({ columnName, dataTotals }: GroupTotalCellProps) {
  const totals = dataTotals?.[columnName] ?? [];
  const [first] = totals;
  // A column without totals still gets an element, so its cell is just empty.
  if (!first) return <span />;
  if (totals.length === 1) return <TotalValue {...first} />;
  return totals.map((total, index) => (
    <Fragment key={total.totalsName}>
      {total.isTotalImage ? (
        <TotalValue {...total} />
      ) : (
        <span>
          {withColon(total.label)} {toText(total.value)}
          {index < totals.length - 1 && <br />}
        </span>
      )}
    </Fragment>
  ));
}

export const TotalValue = ({
  value,
  isTotalImage,
}: Pick<ReportGroupTotal, 'value' | 'isTotalImage'>) =>
  isTotalImage ? <ImageView src={toText(value)} /> : <span>{toText(value)}</span>;

/** Whether any of the columns has a total. Totals of hidden or grouped columns aren't shown. */
export const hasTotalsIn = (columns: readonly ReportColumn[], { data }: ReportTotalsRow) =>
  columns.some(({ name }) => toText(data?.[name]?.value));

/**
 * Zero becomes "0", a truthy text, so `hasTotalsIn` counts a total of 0, but not one that is null
 * or ''.
 */
export const toText = (value: unknown) =>
  ['string', 'number', 'boolean'].includes(typeof value) ? String(value) : '';
