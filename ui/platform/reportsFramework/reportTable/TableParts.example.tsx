/*
 * Shows parts of a report's table outside the table, with fixed props, so that their states can be
 * seen side by side. `Selection` and `Groups` answer clicks through local state, while `Sorting`
 * and `BottomArea` only display given states.
 */
import { useState } from 'react';
import { Row } from '../../components/buttons/exampleLayout';
import { ActionsPopover } from '../../components/popovers/menus/ActionsPopover';
import { ReportSortButton } from '../columns/ReportSortButton';
import type { SelectAllState } from '../model/reportConstants';
import { RowSelectionMode } from '../model/reportRecords';
import { ReportTableBottomArea } from './bottomArea/ReportTableBottomArea';
import { HeaderRowSelector } from './rowSelection/HeaderRowSelector';
import { RowSelection } from './rowSelection/RowSelection';
import { ToggleGroupVisibilityButton } from './ToggleGroupVisibilityButton';

/**
 * `as const` keeps 'relative' and 'flex' as literal types. As plain strings, they wouldn't fit the
 * `style` prop.
 */
const rowStyle = {
  position: 'relative',
  display: 'flex',
  alignItems: 'center',
  gap: 8,
  paddingInlineStart: 12,
} as const;

const PEOPLE = ['Ioana Popescu', 'Björn Åkesson', 'Zoë Brüning'];

/**
 * The header's selector and the rows share `chosen`, so a choice in the header shows in the rows,
 * and a ticked row sets the header's `hasSelectedRows`.
 */
function Boxes({ mode }: { mode: RowSelectionMode }) {
  const [chosen, setChosen] = useState<string[]>([]);
  const [selectAllState, setSelectAllState] = useState<SelectAllState>('none');
  const isSingle = mode === RowSelectionMode.SINGLE_SELECT;
  return (
    <div style={{ display: 'grid', gap: 8, justifyItems: 'start' }}>
      <HeaderRowSelector
        reportRowSelectionMode={mode}
        selectAllState={selectAllState}
        rowsOnCurrentPage={3}
        totalRows={1250}
        hasSelectedRows={chosen.length > 0}
        onChange={(state) => {
          setSelectAllState(state);
          // Any state other than 'none' ticks all three names, including the one whose selection
          // is disabled.
          setChosen(state === 'none' ? [] : PEOPLE);
        }}
      />
      {PEOPLE.map((name, place) => (
        <div key={name} style={rowStyle}>
          <RowSelection
            reportRowSelectionMode={mode}
            rowDescription={name}
            rowStyle={place === 1 ? { 'background-color': 'orange' } : undefined}
            rowSelectionParams={{ isRowSelectionEnabled: place < 2 }}
            isChecked={chosen.includes(name)}
            onChange={(isChecked) => {
              // Taking the name out before adding it again keeps it from being listed twice. In
              // single mode the list starts empty, so a second choice replaces the first.
              const others = isSingle ? [] : chosen.filter((other) => other !== name);
              setChosen(isChecked ? [...others, name] : others);
            }}
          />
          {name}
        </div>
      ))}
    </div>
  );
}

export const Selection = () => (
  <Row>
    {Object.values(RowSelectionMode).map((mode) => (
      <Boxes key={mode} mode={mode} />
    ))}
  </Row>
);

export const Sorting = () => (
  <Row>
    {[true, false].map((isIconsLeft) => (
      <ActionsPopover key={String(isIconsLeft)} label="Hours" iconClasses="icon-field-dpd">
        <ReportSortButton direction="asc" isIconsLeft={isIconsLeft} />
        <ReportSortButton
          direction="desc"
          isIconsLeft={isIconsLeft}
          isSelected
          isMultiSortApplied
          multiSortLevel={2}
        />
      </ActionsPopover>
    ))}
  </Row>
);

/**
 * The first button flips its own state. The second stays collapsed and disabled, and shows no
 * number because it has no `groupLevel`.
 */
export function Groups() {
  const [isCollapsed, setIsCollapsed] = useState(false);
  return (
    <Row>
      <ToggleGroupVisibilityButton
        isCollapsed={isCollapsed}
        groupLevel={1}
        name="Logistics"
        onToggleGroupVisibility={() => setIsCollapsed(!isCollapsed)}
      />
      <ToggleGroupVisibilityButton
        name="Sales"
        isCollapsed
        isDisabled
        onToggleGroupVisibility={() => {}}
      />
    </Row>
  );
}

/**
 * 83 rows at 20 per page make five pages, the last with three rows, so page 2 has neighbours on
 * both sides.
 */
const paging = { pageNumber: 2, rowsOnPage: 20, totalRows: 83, hasTotalData: true };

/**
 * The footer is visible by default, so the loading example turns it off, and the empty one shows a
 * pager with its message.
 */
export const BottomArea = () => (
  <div style={{ display: 'grid', gap: 24 }}>
    <ReportTableBottomArea pagingSettings={paging} />
    <ReportTableBottomArea isLoading isFooterVisible={false} areaLoadingHeight={120} />
    <ReportTableBottomArea
      isNoData
      pagingSettings={{ pageNumber: 1, rowsOnPage: 20, totalRows: 0 }}
    />
  </div>
);
