/*
 * Shows a pivot grid with a button above it that opens the conditional formatting popup, once with
 * a list of rules and once with an empty one. The grid and the popup get the same table object, so
 * rules applied in the popup are set on the table that the grid displays.
 */
import { useState } from 'react';
import { Row } from '../../../components/buttons/exampleLayout';
import { StyledButton } from '../../../components/buttons/StyledButton';
import type { PivotCondition } from '../../contract/tableRecords';
import { PivotGrid } from '../../grid/PivotGrid';
import { createTestTable, TEST_TABLE_VIEW } from '../../table/createTestTable';
import { openConditionalFormatting } from './openConditionalFormatting';

/**
 * Rule 2 reads back as "between" with 100 and 250.5. Rule 3 fits none of the forms in
 * conditionFormulas, so the popup keeps its formula as stored.
 */
const CONDITIONS: PivotCondition[] = [
  ...(TEST_TABLE_VIEW.conditions ?? []),
  {
    id: '2',
    formula: 'AND(#value > 100, #value < 250.5)',
    measure: 'Hours',
    format: { backgroundColor: '#DEF7EC', color: '#03543F', fontFamily: 'Georgia' },
  },
  {
    id: '3',
    formula: 'OR(#value = 1, #value > 500)',
    measure: 'TravelTime',
    format: { backgroundColor: '#FDF6B2', fontSize: '14px' },
  },
];

const Table = ({ conditions }: { conditions: PivotCondition[] }) => {
  // The initializer runs once per mount, so rerenders keep the table and the rules applied to it.
  const [table] = useState(() =>
    createTestTable({ tableViewData: { ...TEST_TABLE_VIEW, conditions } }),
  );
  return (
    <>
      <Row>
        <StyledButton
          label={`Colors by ${conditions.length} rules`}
          onClick={() => openConditionalFormatting({ tableApi: table })}
        />
      </Row>
      <div style={{ height: 280 }}>
        <PivotGrid table={table} />
      </div>
    </>
  );
};

export const ThreeRules = () => <Table conditions={CONDITIONS} />;
export const NoRules = () => <Table conditions={[]} />;
