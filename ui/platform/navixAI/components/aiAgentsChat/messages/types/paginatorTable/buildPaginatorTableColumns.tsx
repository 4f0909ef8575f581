import { localize } from '@tovu/i18n';
import { IconButton } from '../../../../../../components/buttons/IconButton';
import { Tooltip } from '../../../../../../components/popovers/tooltips/Tooltip';
import type { GridTableColumn } from '../../../../../../components/table2/gridTableTypes';
import { listRowErrors } from '../table/agentTable';
import {
  type AgentColumnsOptions,
  buildAgentTableColumns,
  ICON_CELL,
  WIDE,
} from '../table/buildAgentTableColumns';
import { listRowOptions } from './selectOptions';
import './texts';

/** The columns of a table with pages, followed by a column with the errors of each row. */
export function buildPaginatorTableColumns(
  options: Omit<AgentColumnsOptions, 'isFullPageModeOn' | 'listOptions'>,
): GridTableColumn[] {
  const columns = options.columns.map((column) => ({ ...column, isSortable: true }));
  return [
    ...buildAgentTableColumns({
      ...options,
      columns,
      // Columns of tables with pages can be pinned in the chat's side panel, too, not only on a full page.
      isFullPageModeOn: true,
      listOptions: listRowOptions,
    }),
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
