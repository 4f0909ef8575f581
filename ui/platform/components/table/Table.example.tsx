import { useState } from 'react';
import { StyledButton } from '../buttons/StyledButton';
import { Tag } from '../display/Tag';
import { ActionsPopover } from '../popovers/menus/ActionsPopover';
import { PopupWrapper } from '../popups/PopupWrapper';
import { ViewPopupService } from '../popups/ViewPopupService';
import { SimpleTable } from './SimpleTable';
import { Table, type TableProps } from './Table';
import type { TableColumn } from './TableColumn';

interface Person {
  id: number;
  name: string;
  job: string;
  status: 'Approved' | 'Waiting' | 'Draft' | 'Refused';
  regular: number;
  overtime: number;
}

const COLORS = {
  Approved: 'm-lime-lighter',
  Waiting: 'm-lemon-lighter',
  Draft: '',
  Refused: 'm-magenta-lighter',
};
const toHours = (minutes: number) =>
  `${Math.floor(minutes / 60)}:${String(minutes % 60).padStart(2, '0')}`;
const sum = (rows: readonly Person[], field: 'regular' | 'overtime') =>
  toHours(rows.reduce((total, row) => total + row[field], 0));

const COLUMNS: TableColumn<Person, { people: Person[] }>[] = [
  {
    name: 'name',
    label: 'Employee',
    isSortable: true,
    cellRender: ({ data }) => <a href="#employee">{data.name}</a>,
    tableTotalsCellRender: () => 'Total',
  },
  { name: 'job', label: 'Job', isTransformOnMobile: true },
  {
    name: 'status',
    label: 'Status',
    isTransformOnMobile: true,
    cellRender: ({ data: { status } }) => <Tag label={status} modifiers={COLORS[status]} />,
  },
  ...(['regular', 'overtime'] as const).map(
    (name): TableColumn<Person, { people: Person[] }> => ({
      name,
      label: name === 'regular' ? 'Regular' : 'Overtime',
      alignment: 'right',
      isSortable: true,
      isGroupCellTotals: true,
      cellRender: ({ data }) => toHours(data[name]),
      groupCellRender: ({ data }) => sum(data.people, name),
      tableTotalsCellRender: ({ data }) => sum(listPeople(data), name),
    }),
  ),
];

const PEOPLE: Person[] = [
  {
    id: 1,
    name: 'Novák, Amélie',
    job: 'Shift lead',
    status: 'Approved',
    regular: 4560,
    overtime: 270,
  },
  {
    id: 2,
    name: 'Ødegård, Bram',
    job: 'Forklift driver',
    status: 'Waiting',
    regular: 4335,
    overtime: 0,
  },
  {
    id: 3,
    name: 'Pătrașcu, Ioana',
    job: 'Picker',
    status: 'Approved',
    regular: 4380,
    overtime: 300,
  },
  {
    id: 4,
    name: 'Quintero, Lía',
    job: 'Receptionist',
    status: 'Draft',
    regular: 4560,
    overtime: 75,
  },
  {
    id: 5,
    name: 'Şahin, Deniz',
    job: 'Receptionist',
    status: 'Refused',
    regular: 4350,
    overtime: 0,
  },
];
const TEAMS = [
  { team: 'Warehouse 4', people: PEOPLE.slice(0, 3) },
  { team: 'Front desk', people: PEOPLE.slice(3) },
];
const GROUPING = {
  isEnabled: true,
  groupRowKey: 'team',
  groupDataPropName: 'team',
  subItemsPropName: 'people',
  isShowSubItemsQuantity: true,
};
const listPeople = (rows: readonly (Person | { people: Person[] })[]) =>
  rows.flatMap((row) => ('people' in row ? row.people : row));

function Selectable(props: Omit<TableProps, 'rowKey' | 'columns'> & Partial<TableProps>) {
  const [selected, setSelected] = useState<unknown[]>([1]);
  const [sorting, setSorting] = useState<TableProps['sorting']>([{ name: 'name' }]);
  return (
    <Table
      columns={COLUMNS}
      rowKey="id"
      tableTotalsLabel=""
      selectedRows={selected}
      onRowSelectionChange={setSelected}
      sorting={sorting}
      onSortChange={setSorting}
      {...props}
    />
  );
}

export const Teams = () => <Selectable data={TEAMS} grouping={GROUPING} isSelectableRows />;

export const OneOfSeveral = () => <Selectable data={PEOPLE} />;

export const OneByItsButton = () => <Selectable data={PEOPLE} isSingleRowRadioSelectable />;

const ACTIONS: TableColumn<Person>[] = [
  { name: 'name', label: 'Employee' },
  { name: 'job', label: 'Job', isClearable: true, isTransformOnMobile: true },
  {
    name: 'actions',
    label: '',
    isWidthByContent: true,
    cellClasses: 'for-buttons',
    headerCellClasses: 'for-buttons',
    cellRender: ({ data: { name } }) => (
      <ActionsPopover ariaLabel={`Actions for ${name}`} iconClasses="icon-more-actions">
        <StyledButton label="Write an email" />
      </ActionsPopover>
    ),
  },
];

const renderNote = ({ row }: { row: object }) =>
  'id' in row && row.id === 2 ? 'Back from parental leave on Monday' : null;

export const NotesBelowRows = () => (
  <Table columns={ACTIONS} data={PEOPLE.slice(0, 3)} rowKey="id" renderCustomRow={renderNote} />
);

export const Empty = () => (
  <Table columns={ACTIONS} data={[]} rowKey="id" noDataMessage="Nobody works here yet." />
);

export const OnlyToRead = () => (
  <SimpleTable columns={ACTIONS.slice(0, 2)} data={PEOPLE.slice(0, 3)} rowKey="id" />
);

const MANY = Array.from({ length: 200 }, (_, index) => ({
  id: index,
  name: `Cost center ${index + 1}`,
  city: ['Gdańsk', 'Malmö', 'Łódź'][index % 3],
}));
const PLACES = [
  { name: 'name', label: 'Name' },
  { name: 'city', label: 'City' },
];

function Places() {
  const [selected, setSelected] = useState<unknown[]>([]);
  return (
    <PopupWrapper>
      <PopupWrapper.Header title="Choose a cost center" />
      <PopupWrapper.Body>
        <Table
          columns={PLACES}
          data={MANY}
          rowKey="id"
          selectedRows={selected}
          onRowSelectionChange={setSelected}
        />
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <StyledButton label="Close" onClick={() => ViewPopupService.close()} />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}

export const ManyRowsInPopup = () => (
  <StyledButton
    label="Choose a cost center"
    onClick={() => ViewPopupService.showPopup({ componentElement: <Places /> })}
  />
);
