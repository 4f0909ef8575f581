import { localize } from '@tovu/i18n';
import { IconButton } from '../../../../../../components/buttons/IconButton';
import { Tooltip } from '../../../../../../components/popovers/tooltips/Tooltip';
import type { CellPlace } from '../../../../../../components/table2/cellModel';
import type { GridTableColumn } from '../../../../../../components/table2/gridTableTypes';
import { type AgentTableColumn, type AgentTableConfig, listRowErrors } from '../table/agentTable';
import {
  createAgentTableCells,
  createAgentTableHead,
  createDeleteColumn,
  ICON_CELL,
  WIDE,
} from '../table/buildAgentTableColumns';
import { listRowOptions } from './selectOptions';
import './texts';

interface ColumnsOptions {
  columns: readonly AgentTableColumn[];
  isReadOnly?: boolean;
  config: AgentTableConfig;
  onRowDelete?: (place: CellPlace) => void;
}

/** The columns of a paged table, and behind them what is wrong with each row. */
export function buildPaginatorTableColumns({
  columns,
  config,
  onRowDelete,
  ...options
}: ColumnsOptions): GridTableColumn[] {
  const isReadOnly = Boolean(options.isReadOnly || config.isReadOnly);
  const canDelete = !isReadOnly && config.permissions?.canDeleteRow;
  return [
    ...(canDelete && onRowDelete ? [createDeleteColumn(onRowDelete)] : []),
    ...columns.map((column) => ({
      key: column.field_name,
      header: createAgentTableHead(column),
      body: createAgentTableCells(column, isReadOnly, ({ dataItem }) =>
        listRowOptions(column, dataItem),
      ),
      isSortable: true,
      isFrozen: column.isFrozen,
    })),
    {
      key: 'configuration_errors',
      header: () => ({
        content: { text: localize('navixAI.table.errorFound') },
        modifications: WIDE,
      }),
      body: ({ dataItem }) => {
        const errors = listRowErrors(dataItem);
        return {
          content: errors.length ? { Component: RowErrors, componentProps: { errors } } : {},
          modifications: ICON_CELL,
        };
      },
      isSortable: true,
      isFrozenFromRightSide: true,
    },
  ];
}

const RowErrors = ({ errors }: { errors: readonly string[] }) => (
  <Tooltip isTabbable={false} text={errors.map((error, index) => <div key={index}>{error}</div>)}>
    <IconButton
      iconName="icon-error-message-filled"
      modifiers="m-big-icon m-status-error"
      ariaLabel={errors.join('\n')}
      trackingId="b7acd740-c56d-4a05-9868-7eeb87841695"
    />
  </Tooltip>
);
