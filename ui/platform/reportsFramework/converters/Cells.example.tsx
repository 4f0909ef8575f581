/*
 * Shows report cells of many kinds in tables, several cells joined into one, and the menus of a
 * row. Two converters, one that throws and one that draws stars, are registered with a builder,
 * and the function it returns, `convert`, finds the converter for the cells in each example. The
 * small helpers below build cell values in the shape that converters read: a `type` and its
 * `properties`. The tables take lists of named values, so a new kind of cell needs just one more
 * entry there.
 */
import { Config } from '@tovu/runtime';
import { Row } from '../../components/buttons/exampleLayout';
import { StyledButton } from '../../components/buttons/StyledButton';
import { CompactOn } from '../../components/density/Density';
import type {
  BasicReportContext,
  CellConverterDefinition,
  ReportCellValue,
} from '../../components/lookupsReportBased/common/reportContract';
import { Table } from '../../components/table/Table';
import type { ReportColumn } from '../model/reportRecords';
import { CellValue, CellValueSingle } from './CellValue';
import type { ConvertersFactory } from './ConvertersFactory';
import { convertersFactoryBuilder } from './convertersFactoryBuilder';
import { ControlColumnsActionsPopover } from './rowMenu/ControlColumnsActionsPopover';

/** Converters render the cells of one type in a report. This one fails. */
const Broken: CellConverterDefinition = (Base) =>
  class extends Base {
    /**
     * `CellConverter.render` gets its content from `getData`, so throwing here makes the whole
     * rendering of the cell fail. The return type `never` fits the overridden method, since it is
     * assignable to every type.
     */
    override getData(): never {
      throw new Error('This one throws.');
    }
  };

/** Converters render the cells of one type in a report. This one shows a rating as stars. */
const Rating: CellConverterDefinition = (Base) =>
  class extends Base {
    override getData(value: ReportCellValue) {
      // The type of null is also "object", hence the `?.` after `value`. A plain text has no
      // properties and counts as 0 stars. The value with `stars: 4` below gives "★★★★" and the
      // title "4 of 5".
      const stars = typeof value === 'object' ? Number(value?.properties?.stars) : 0;
      return <span title={`${stars} of 5`}>{'★'.repeat(stars)}</span>;
    }
  };

// Since no converter has to load, `get` returns the function that finds them, and not a promise.
const convert = new convertersFactoryBuilder().get({
  externalTypesDefinitions: [
    { type: 'edit-punch', registerCallback: Broken },
    { type: 'merit-guideline', registerCallback: Rating },
  ],
}) as ConvertersFactory;
/**
 * Has none of the fields that its type promises: a converter that reads one here gets undefined.
 */
const reportContext = {} as BasicReportContext;

const link = (properties: Record<string, unknown>) => ({ type: 'link', properties });
/**
 * Returns a part of a link's properties, to be spread into them beside the label and address.
 */
const icon = (name: string, tooltip?: string, more = {}) => ({
  'font-icon': { properties: { 'icon-class': name, tooltip, ...more } },
});
const person = (label: string) => ({ label, 'spa-href': 'team/people/7' });

/**
 * Pairs of a name and a cell value. The name is also the key of the table's row, so it must be
 * unique within the list. The empty record in "List of links" is a link without a label or
 * address, which the tests expect to be left out together with its separator.
 */
const KINDS: [string, ReportCellValue][] = [
  ['Text', 'Logistics Gdańsk'],
  ['Nothing', null],
  ['Link', link(person('Ioana Popescu'))],
  ['Link with an icon', link({ ...person('Timesheet'), ...icon('icon-edit') })],
  ['Icon', link({ 'spa-href': 'hours', ...icon('icon-edit', 'Edit timesheet') })],
  ['Link that warns', link({ ...person('3 days overdue'), 'data-color': 'red' })],
  ['Classic page', link({ label: 'Pay statement', href: '/ta/pay' })],
  ['Classic script', link({ onclick: 'print()', ...icon('icon-print', 'Print') })],
  [
    'Classic page and script',
    link({ label: 'Pay statement', href: '/ta/pay', onclick: 'print()', ...icon('icon-print') }),
  ],
  [
    'List of links',
    { type: 'link-list', properties: { links: [person('Ioana'), person('Björn'), {}] } },
  ],
  [
    'List on lines',
    {
      type: 'link-list',
      properties: { 'line-break': true, links: [person('Ioana'), person('Björn')] },
    },
  ],
  ['Check box', { type: 'checkbox', properties: {} }],
  ['From a module', { type: 'merit-guideline', properties: { stars: 4 } }],
];

/**
 * Values that don't keep to the expected shape or that carry scripts. React shows the markup as
 * text, since it arrives as a string. "constructor" is a name that every plain object inherits, so
 * a lookup of converters by type must not find that member. The type `edit-punch` belongs to
 * `Broken` above, so the last row reaches its error.
 */
const HARMFUL: [string, ReportCellValue][] = [
  ['Markup', '<img src=x onerror=alert(1)>'],
  ['Script as an address', link({ label: 'Open', href: 'javascript:alert(1)' })],
  ['Script as a route', link({ label: 'Open', 'spa-href': 'javascript:alert(1)' })],
  ['Records for texts', link({ label: { a: 1 }, 'spa-href': ['x'], 'font-icon': 'no' })],
  ['No properties', { type: 'link', properties: null }],
  ['A list that is none', { type: 'link-list', properties: { links: 'no' } }],
  ['Type “constructor”', { type: 'constructor', properties: {} }],
  ['Type “nobody-knows”', { type: 'nobody-knows', properties: {} }],
  ['A converter that throws', { type: 'edit-punch', properties: {} }],
];

function Cells({ kinds }: { kinds: readonly [string, ReportCellValue][] }) {
  // Set during the render, so it holds before the cells below render for the first time; an effect
  // would run only after that.
  Config.set({ isBlendedUX: true });
  return (
    <CompactOn>
      <Table
        rowKey="name"
        data={kinds.map(([name, cell]) => ({ name, cell }))}
        columns={[
          { name: 'name', label: 'Kind' },
          {
            name: 'cell',
            label: 'Cell',
            // The copy of `data` is new on each render, but that alone doesn't draw the cell
            // again: `CellValueSingle` passes on just the value and its converter, unless the
            // value is a row's menu. The column's name must match the key `cell` of the rows
            // above.
            cellRender: ({ data }) => (
              <CellValueSingle
                data={{ ...data }}
                reportContext={reportContext}
                column={{ name: 'cell' }}
                convertersFactoryInstance={convert}
              />
            ),
          },
        ]}
      />
    </CompactOn>
  );
}

export const BuiltIn = () => <Cells kinds={KINDS} />;
export const Harmful = () => <Cells kinds={HARMFUL} />;

/**
 * Joined, the control `edit` comes first, then a space, then "Ioana Popescu, Crane operator": only
 * values next to each other get a comma.
 */
const group = {
  edit: link({ 'spa-href': 'team/people/7', ...icon('icon-edit', 'Edit') }),
  name: 'Ioana Popescu',
  job: 'Crane operator',
};

/** Several cells joined, as in the header of a group. */
export const JoinedCells = () => (
  <CellValue
    columns={[{ name: 'edit', control: true }, { name: 'name' }, { name: 'job' }]}
    data={group}
    reportContext={reportContext}
    convertersFactoryInstance={convert}
  />
);

const actions = (...labels: string[]) => labels.map((label) => link(person(label)));
/**
 * Adds to the cells of `group` what the menu needs: the description of the row and its groups of
 * actions, whose `converters` are cell values and not converter objects.
 */
const row = {
  ...group,
  rowDescription: 'Ioana Popescu',
  rowActions: [
    { label: 'Actions', default: true, converters: actions('View profile', 'Edit timesheet') },
    { label: 'PAYROLL', converters: actions('Pay statement') },
  ],
};

/**
 * The first menu has the row's actions alone, the second adds the control column `edit`, and the
 * third has that column without the row's actions. The column's name is the key under which `row`
 * holds the cell.
 */
export const RowMenus = () => (
  <Row>
    <ControlColumnsActionsPopover
      reportContext={reportContext}
      rowData={row}
      onConvert={convert}
      isRowActionsAvailable
    />
    <ControlColumnsActionsPopover
      reportContext={reportContext}
      rowData={row}
      onConvert={convert}
      controlColumns={[{ name: 'edit' } as ReportColumn]}
      isRowActionsAvailable
    />
    <ControlColumnsActionsPopover
      reportContext={reportContext}
      rowData={row}
      onConvert={convert}
      controlColumns={[{ name: 'edit' } as ReportColumn]}
    />
    <StyledButton label="Beside them" />
  </Row>
);
