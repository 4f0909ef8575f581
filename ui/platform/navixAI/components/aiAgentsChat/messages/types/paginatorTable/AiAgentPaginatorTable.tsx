/*
 * Renders a table from an agent's reply, with pages, sorting, editing and saving. The outer
 * component turns away replies without a response object, so the inner one can count on it. There,
 * the reply is read into columns and a config, and `usePaginatorTableRows` supplies the rows, the
 * page request and the `RowChanges`. Edits, selections, additions and deletions go to `changes`,
 * while sorting and paging go to `pages.search`. The outcome of a save returns as the status text
 * and the messages in the grid.
 */
import { localize } from '@tovu/i18n';
import { useMemo, useRef } from 'react';
import { flushSync } from 'react-dom';
import { Button2 } from '../../../../../../components/buttons/Button2';
import { IconButton } from '../../../../../../components/buttons/IconButton';
import { FailureNotice } from '../../../../../../components/messages/FailureNotice';
import { GridTable } from '../../../../../../components/table2/GridTable';
import type { SortOrder } from '../../../../../../components/table2/gridTableTypes';
import { explainFailure } from '../../../../../../core/http/explainFailure';
import { useEvent } from '../../../../../../core/react/hooks/commonHooks';
import { isPlainObject } from '../../../../../../runtime/objects/objectUtils';
import type { TypedReply } from '../../../../../../services/aiAgents/aiAgentRecords';
import type { MessageDisplayProps, MessageView } from '../../messageTypes';
import { AgentTableFrame } from '../table/AgentTableFrame';
import { type AgentTableRow, readAgentTable } from '../table/agentTable';
import { buildAgentTableConfig } from '../table/buildAgentTableColumns';
import { findTableGap } from '../table/findTableGap';
import { focusLastRow } from '../table/focusLastRow';
import { buildPaginatorTableColumns } from './buildPaginatorTableColumns';
import type { RowChanges } from './RowChanges';
import { usePaginatorTableRows } from './usePaginatorTableRows';
import './texts';

/** A table with pages, which can have more rows than fit into a reply. */
export function AiAgentPaginatorTable({
  message: { text, inputData },
  isReadOnly = false,
  ...props
}: MessageDisplayProps) {
  // This check stands apart from `TableContent` because hooks can't follow an early return, and
  // those in there need a response to read.
  if (typeof text === 'string' || !isPlainObject(text?.response)) {
    return localize('core.noDataAvailable');
  }
  // A read-only table counts as rejected unless the message's input data says `ACCEPT`, so one
  // without input data is rejected too. An editable table isn't.
  return (
    <TableContent
      {...props}
      agentResponse={text}
      isReadOnly={isReadOnly}
      isRejected={isReadOnly && inputData?.action !== 'ACCEPT'}
    />
  );
}

export const paginatorTableReply: MessageView = {
  Display: AiAgentPaginatorTable,
  findGap: findTableGap,
};

interface TableContentProps
  extends Pick<MessageDisplayProps, 'isReadOnly' | 'displayState' | 'onStateChange'> {
  agentResponse: TypedReply;
  /** Whether the user has rejected the agent's table. */
  isRejected: boolean;
}

/** A table with pages. The changes on all pages are saved together. */
function TableContent({ isReadOnly, ...props }: TableContentProps) {
  const { response } = props.agentResponse;
  // Columns and config keep their identity as long as the response does. Otherwise the memoized
  // values below would be built anew on each render.
  const table = useMemo(() => readAgentTable(response), [response]);
  const { columns, config } = table;
  // `save` may be missing. The table then shows neither the button nor the status.
  const { rows, selectedRows, state, changes, pages, save } = usePaginatorTableRows({
    ...props,
    table,
  });
  const deleteRow = useEvent(({ dataItem }: { dataItem: object }) =>
    changes.delete(dataItem as AgentTableRow),
  );
  const shownColumns = useMemo(
    () => buildPaginatorTableColumns({ columns, config, isReadOnly, onRowDelete: deleteRow }),
    [columns, config, isReadOnly, deleteRow],
  );
  // Taken out of `pages` so that the config below depends on this flag alone, not on the whole
  // object.
  const isLoading = pages.isLoading;
  const shownConfig = useMemo(
    () => ({ ...buildAgentTableConfig(config, isReadOnly), isLoading }),
    [config, isReadOnly, isLoading],
  );

  const root = useRef<HTMLDivElement>(null);
  const addRow = () => {
    // The new row has to be in the DOM before the next line looks for the last one. Without
    // `flushSync`, React could render later, and the focus would land on the row above.
    // `RowChanges` shows added rows last, so the last row is the new one.
    flushSync(() => changes.add());
    focusLastRow(root.current);
  };
  const isEditable = !isReadOnly && !config.isReadOnly;
  // The grid shows a single sort order, so only the first entry counts. With `{ name: 'end',
  // isDescending: true }` it gets `end` and `desc`, and without sorting both are undefined.
  const { pagination, sorting: [order] = [] } = pages.request;
  // The save button is disabled only if nothing is open and no save is running. During a save it
  // stays enabled and is marked as busy. A failed load replaces just the grid, so the controls
  // remain.
  return (
    <AgentTableFrame
      ref={root}
      table={table}
      controls={
        isEditable && (
          <>
            {config.permissions?.canAddRow && (
              <IconButton
                iconName="icon-plus"
                modifiers="m-small-icon m-left-offset"
                onClick={addRow}
              >
                {localize('core.add')}
              </IconButton>
            )}
            {save && (
              <Button2
                label={localize('actions.save')}
                disabled={!state.isSaving && !changes.getOpen().length}
                attrs={{ 'aria-busy': state.isSaving }}
                onClick={save}
              />
            )}
            {save && <span role="status">{describeState(state.isSaved, changes.getOpen())}</span>}
          </>
        )
      }
    >
      {pages.error ? (
        <FailureNotice
          buttons={<Button2 label={localize('actions.tryAgain')} onClick={pages.refresh} />}
        >
          {explainFailure(pages.error, localize('navixAI.table.rowsNotLoaded'))}
        </FailureNotice>
      ) : (
        // Takes no input during a save, since the user's changes would be lost.
        <div inert={state.isSaving}>
          <GridTable
            columns={shownColumns}
            data={rows}
            config={shownConfig}
            inlineMessages={listProblems(changes)}
            selected={selectedRows}
            sortOrder={{ order: order?.name, sort: order && (order.isDescending ? 'desc' : 'asc') }}
            onDataChange={(next) => changes.update(next)}
            onSelect={(next) => changes.select(next)}
            onSortOrderChange={({ order: name = '', sort }: SortOrder) =>
              pages.search({ sorting: sort && [{ name, isDescending: sort === 'desc' }] })
            }
            pagination={{
              ...pagination,
              totalRows: pages.totalRows,
              trackingId: '034d4733-63a0-4906-8d61-d805112fa5d4',
            }}
            onPaginationChange={(next) => pages.search({ pagination: next })}
            modifiers="m-column-max-width"
          />
        </div>
      )}
    </AgentTableFrame>
  );
}

function describeState(isSaved: boolean | undefined, open: readonly unknown[]) {
  // Open rows come first, so an edit after a successful save replaces the "saved" text with a
  // count.
  if (open.length) return localize('navixAI.table.unsavedRows', [open.length]);
  return isSaved ? localize('navixAI.table.saved') : '';
}

/** Explains why the last save has failed, as a whole or for single rows. */
function listProblems(changes: RowChanges) {
  const { failure } = changes.state.get();
  // Both kinds of problems can occur after one save: the service refuses some rows, and then the
  // second request with the other rows fails as a whole.
  const reasons = failure ? explainFailure(failure, localize('navixAI.table.rowsNotSaved')) : [];
  const refusals = changes
    .listRefusals()
    .map((refusal) => localize('navixAI.table.rowRefused', [refusal]));
  // The ids are positions in the joined list, so reasons and refusals can't share one.
  return [...reasons, ...refusals].map((message, id) => ({ id, type: 'error' as const, message }));
}
