/*
 * Builds cell converters whose buttons open a report in a popup. A converter reads the properties
 * of its cell, and on a click passes them through the configuration functions to get the title,
 * address, columns and settings of the report. `ViewPopupService` then shows `ReportPopup`, which
 * puts a frame with a title and a close button around `ReportTable`. The table fetches its rows
 * through `ReportSearchService`, so nothing is requested before the popup opens.
 */
import { localize } from '@tovu/i18n';
import { useMemo, useState } from 'react';
import {
  AdvanceTable,
  type AdvanceTableProps,
  type AdvanceTableSettings,
} from '../../../../../components/advanceTable/AdvanceTable';
import { IconButton } from '../../../../../components/buttons/IconButton';
import { StyledButton } from '../../../../../components/buttons/StyledButton';
import type {
  CellConverterDefinition,
  ReportCellValue,
} from '../../../../../components/lookupsReportBased/common/reportContract';
import { POPUP_WIDTH, PopupWrapper } from '../../../../../components/popups/PopupWrapper';
import {
  type ShownInPopup,
  ViewPopupService,
} from '../../../../../components/popups/ViewPopupService';
import { type ReportApi, ReportSearchService } from './ReportSearchService';
import '../../../../../components/buttons/texts';

/** Configures a report that opens in a popup. Each function takes the properties of the button's cell. */
export interface ReportPopupConfig<Properties> {
  getReportApi: (properties: Properties) => ReportApi;
  getReportColumns: (properties: Properties) => readonly string[];
  getTableSettings: (properties: Properties) => ReportTableProps['tableSettings'];
  getSearchableColumns: (properties: Properties) => readonly string[];
  getTitle: (properties: Properties) => string;
  /**
   * Called whenever a button is created, while the functions above run on a click. It should
   * therefore stay cheap, as a report can have many cells.
   */
  getButtonLabel: (properties: Properties) => string;
  getButtonIcon: (properties: Properties) => string;
  /** The tracking ids of the buttons that open the report: in the cell, and in the row's menu. */
  trackingIds: { BTN: string; BTN_HYBRID: string };
}

/**
 * The converters made here share this id, so the popup service can't tell one report's popup from
 * another's. A second report takes the place of the first one.
 */
const POPUP_ID = 'REPORT_TABLE_CONVERTER';

/** Converts the cells of a report into buttons that open another report in a popup. */
export function withReportPopup<Properties>(
  config: ReportPopupConfig<Properties>,
): CellConverterDefinition {
  // A plain value, `null` or an object without properties gives an empty object, so the
  // configuration functions can destructure their argument. The cast hides this from the type
  // check: each field may be `undefined` at run time.
  const read = (value: ReportCellValue) =>
    ((typeof value === 'object' && value?.properties) || {}) as Properties;
  // Runs the configuration functions once per click and hands over the results, so the popup keeps
  // the same columns and settings while it is open.
  const open = (properties: Properties) =>
    ViewPopupService.showPopup({
      id: POPUP_ID,
      componentElement: (
        <ReportPopup
          title={config.getTitle(properties)}
          reportApi={config.getReportApi(properties)}
          reportColumns={config.getReportColumns(properties)}
          tableSettings={config.getTableSettings(properties)}
          searchableColumns={config.getSearchableColumns(properties)}
        />
      ),
    });

  // The result is a function from a base class to a subclass. It replaces the two methods that
  // render a button and leaves the others to `Base`.
  return (Base) =>
    class ReportPopupConverter extends Base {
      override getData(value: ReportCellValue) {
        const properties = read(value);
        const label = config.getButtonLabel(properties);
        return (
          <IconButton
            iconName={config.getButtonIcon(properties)}
            title={label}
            ariaLabel={label}
            modifiers="m-box"
            trackingId={config.trackingIds.BTN}
            onClick={() => open(properties)}
          />
        );
      }

      /**
       * Opens the same popup as the button in the cell, but shows the label as text instead of an
       * icon and is tracked under its own id.
       */
      override renderControlActionItem(value: ReportCellValue) {
        const properties = read(value);
        const label = config.getButtonLabel(properties);
        return (
          <StyledButton
            label={label}
            title={label}
            ariaLabel={label}
            noPresetStyles
            trackingId={config.trackingIds.BTN_HYBRID}
            onClick={() => open(properties)}
          />
        );
      }
    };
}

/**
 * Takes out what the frame needs and passes the other props on to the table. The frame's own close
 * control and the button in the footer do the same, and nothing happens if `close` is not given.
 */
function ReportPopup({
  title,
  close,
  ...table
}: ReportTableProps & ShownInPopup & { title: string }) {
  return (
    <PopupWrapper width={POPUP_WIDTH.XWIDE} isMaxHeight onClose={() => close?.()}>
      <PopupWrapper.Header title={title} />
      <PopupWrapper.Body>
        <ReportTable {...table} />
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <StyledButton
          label={localize('actions.close')}
          trackingId="db7f7d0f-4e5a-4b0d-b72e-1b38124fe2f4"
          onClick={() => close?.()}
        />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}

type TableOptions = Pick<
  AdvanceTableProps,
  'isHasCustomColumnsLabel' | 'isHasReportColumnsFromResponse' | 'isMultiSelection' | 'isSelectable'
>;

interface ReportTableProps extends TableOptions {
  reportColumns: readonly string[];
  /**
   * `highlightColumns` is left out because the table derives it from the searched column and would
   * overwrite a given value.
   */
  tableSettings: Omit<AdvanceTableSettings, 'highlightColumns'>;
  /** The first of these columns is searched until the user selects another one. */
  searchableColumns: readonly string[];
  reportApi: ReportApi;
}

/** The table of the report that opens in a popup. */
function ReportTable({
  reportColumns,
  tableSettings,
  searchableColumns,
  reportApi,
  isHasCustomColumnsLabel = true,
  isHasReportColumnsFromResponse = true,
  ...options
}: ReportTableProps) {
  // The state lives as long as the table is mounted, so a table that is mounted again starts with
  // the first searchable column.
  const [searchedColumn, setSearchedColumn] = useState(searchableColumns[0]);
  // The array stays the same object until another column is searched, so other renders don't make
  // it look changed.
  const highlightColumns = useMemo(
    () => (searchedColumn ? [searchedColumn] : []),
    [searchedColumn],
  );
  // For the employee report, `filterColumnsName` holds the employee id, the user name and the
  // status, which are the requested columns that can't be searched. If a search fails, the promise
  // from `onSearch` rejects, and showing the error is left to the table.
  return (
    <AdvanceTable
      {...options}
      reportColumns={reportColumns}
      isHasCustomColumnsLabel={isHasCustomColumnsLabel}
      isHasReportColumnsFromResponse={isHasReportColumnsFromResponse}
      isHeaderFixed
      tableSettings={{ ...tableSettings, highlightColumns }}
      filterColumnsName={reportColumns.filter((name) => !searchableColumns.includes(name))}
      onSearchColumnChange={setSearchedColumn}
      onSearch={(query) => ReportSearchService.search({ reportColumns, reportApi, query })}
    />
  );
}
