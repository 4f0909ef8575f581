/*
 * Shows the pivot explorer's card in three examples: an editable table, a read-only one and an
 * empty one. Card plays the part of the page: it holds the saved view, the view type and the flags
 * in its state, and passes them to the container with their setters. Saving just replaces the view
 * in this state, and the callbacks for saving charts, completion and highlighting do nothing.
 */
import { useState } from 'react';
import { StyledButton } from '../../components/buttons/StyledButton';
import type { SavedTableView } from '../contract/tableRecords';
import { EXPLORE_CONSTANTS } from '../rules/exploreConstants';
import { createTestData, createTestTable, TEST_TABLE_VIEW } from '../table/createTestTable';
import { InsightsExplorerTableContainer } from './InsightsExplorerTableContainer';
import type { ExploreViewType } from './InsightsExplorerTableToolbar';

const EXPORT_SETTINGS = {
  exportable: true,
  exportTypes: [
    { type: 'HTML', display_name: 'HTML' },
    { type: 'IMAGE', display_name: 'Image' },
    { type: 'EXCEL', display_name: 'Excel' },
    { type: 'CSV', display_name: 'CSV' },
  ],
};

interface CardProps {
  tableViewData?: SavedTableView;
  isReadOnly?: boolean;
  rows?: number;
}

/** The card with the pivot explorer's table, as its page shows it. */
function Card({ tableViewData, isReadOnly, rows = 2000 }: CardProps) {
  // The initializer runs once per mounted card, so the table survives rerenders. Without the null,
  // createTestTable would replace an undefined view with its default, TEST_TABLE_VIEW, and the
  // table wouldn't be empty.
  const [tableApi] = useState(() =>
    createTestTable({ rows, tableViewData: tableViewData ?? null }),
  );
  // Has to stay the same object, as the container fills the table again when it gets other data.
  const [reportData] = useState(() => createTestData(rows));
  const [saved, setSaved] = useState(tableViewData);
  const [viewType, setViewType] = useState<ExploreViewType>(
    EXPLORE_CONSTANTS.EXPLORE_VIEW_TYPES.GRID,
  );
  const [isContentDirty, setIsContentDirty] = useState(false);
  const [isPivotTableEmpty, setIsPivotTableEmpty] = useState(!tableViewData);
  const [isFullScreen, setIsFullScreen] = useState(false);
  return (
    <div style={isFullScreen ? { position: 'fixed', inset: 0, zIndex: 1 } : undefined}>
      <InsightsExplorerTableContainer
        tableApi={tableApi}
        reportData={reportData}
        viewType={viewType}
        isContentDirty={isContentDirty}
        isReadOnly={isReadOnly}
        isPivotTableEmpty={isPivotTableEmpty}
        isFullScreen={isFullScreen}
        tableViewData={saved}
        exportSettings={EXPORT_SETTINGS}
        charts={[]}
        onSaveChart={() => {}}
        onSetViewType={setViewType}
        onToggleFullScreen={() => setIsFullScreen(!isFullScreen)}
        onSetIsContentDirty={setIsContentDirty}
        onSetIsPivotTableEmpty={setIsPivotTableEmpty}
        onSetIsReportCompleted={() => {}}
        onToggleSpotlight={() => {}}
        onSavePivotTable={(table) => {
          setSaved(table);
          setIsContentDirty(false);
        }}
      />
    </div>
  );
}

export const HoursByDepartment = () => <Card tableViewData={TEST_TABLE_VIEW} />;

export const ReadOnly = () => <Card isReadOnly tableViewData={TEST_TABLE_VIEW} />;

/** An empty table, which opens the selection of its fields as soon as it is rendered. */
export function Empty() {
  // Keeps the card unmounted until the click, so that its popup doesn't open by itself.
  const [isOpen, setIsOpen] = useState(false);
  if (isOpen) return <Card />;
  return <StyledButton label="Open an empty table" onClick={() => setIsOpen(true)} />;
}
