import { localize } from '@tovu/i18n';
import { type ReactNode, useMemo } from 'react';
import { joinClassNames } from '../../core/react/classNames';
import {
  useBackgroundModifiers,
  useIsMobileBreakpoint,
} from '../../core/react/hooks/modifierHooks';
import { useCompactModifiers } from '../density/useDensity';
import { useFixedConfig } from './columnsConfig';
import { splitColumns } from './splitColumns';
import { TableBody } from './TableBody';
import type { TableColumn } from './TableColumn';
import { TableHeader } from './TableHeader';
import type { TableSetup } from './TableSetup';
import { TABLE_MAX_WIDTH, type TableMaxWidth } from './tableConstants';
import { listEntries } from './tableEntries';
import '../wrappers/texts';
import './Table.css';

interface SimpleTableProps {
  columns: readonly TableColumn[];
  data?: readonly object[] | null;
  /** Names the field that identifies a row. */
  rowKey: string;
  rowDisabledKey?: string;
  noDataMessage?: ReactNode;
  isNoDataMessageVisible?: boolean;
  /** Whether all columns have the same width. */
  isTableLayoutFixed?: boolean;
  tableMaxWidth?: TableMaxWidth;
}

const NO_KEYS: ReadonlySet<string> = new Set();
const ignore = () => {};

/** A table without selection, sorting and groups. */
export function SimpleTable({
  columns: given,
  data,
  rowKey,
  noDataMessage = localize('core.noDataToDisplay'),
  isNoDataMessageVisible,
  isTableLayoutFixed,
  tableMaxWidth,
}: SimpleTableProps) {
  const { columns } = useFixedConfig(given);
  const isMobile = useIsMobileBreakpoint();
  const setup = useMemo(
    (): TableSetup => ({
      ...splitColumns(columns, isMobile),
      rowKey,
      selection: 'none',
      selectRow: ignore,
      selectGroup: ignore,
      toggleGroup: ignore,
      focusRow: ignore,
    }),
    [columns, isMobile, rowKey],
  );
  const entries = listEntries({ data: data ?? [], rowKey, noDataMessage, isNoDataMessageVisible });
  return (
    <table
      className={joinClassNames('c-simple-table', useCompactModifiers(), useBackgroundModifiers(), {
        'm-fixed-layout': isTableLayoutFixed,
        [TABLE_MAX_WIDTH.WIDTH_800]: tableMaxWidth === TABLE_MAX_WIDTH.WIDTH_800,
      })}
    >
      {setup.columns.length > 0 && (
        <thead>
          <TableHeader columns={setup.columns} selection="none" />
        </thead>
      )}
      <TableBody
        setup={setup}
        sections={[{ id: 0, rows: entries, size: entries.length }]}
        selectedKeys={NO_KEYS}
      />
    </table>
  );
}
