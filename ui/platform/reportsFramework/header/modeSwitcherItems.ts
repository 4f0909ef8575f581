/*
 * Builds the menu entries that switch how a report is displayed. The view modes come first, if the
 * report has charts, and then the densities, if the toggle for frozen formats is on; with neither,
 * the list is empty. The choices go through toItem, which gives them the same look and disabled
 * state. A click just calls back to the report, so the list has to be built again for the new
 * choice to appear as selected.
 */
import { localize } from '@tovu/i18n';
import { StyledButton } from '../../components/buttons/StyledButton';
import type { MenuItem } from '../../components/popovers/menus/menuLevels';
import type { ReportDataMode } from '../../services/reports/reportTypes';
import type { ReportFrame, SingleChart } from '../api/useReport';
import { reportToggles } from '../model/reportToggles';
import { createSeparator } from './actions/reportActions';
import './texts';

interface ReportModes
  extends Pick<
    ReportFrame,
    'isCompactView' | 'isRenderMobileVersion' | 'onChangeReportDataDensity' | 'singleChart'
  > {
  viewMode?: ReportDataMode;
  hasCharts: boolean;
  isDisabled: boolean;
  onChangeReportDataMode: (mode: ReportDataMode) => void;
}

/** Menu entries for the display of a report: rows or charts, and the density of the rows. */
export function buildModeSwitcherItems(report: ReportModes): MenuItem[] {
  return [
    ...(report.hasCharts ? buildModes(report) : []),
    ...(reportToggles.hasFrozenFormats() ? buildDensities(report) : []),
  ];
}

/**
 * What differs between the entries. The disabled state isn't part of it, since it applies to the
 * whole report.
 */
interface Choice {
  key: string;
  label: string;
  isSelected?: boolean;
  trackingId?: string;
  onClick?: () => void;
}

/**
 * The label also serves as the title. A choice without isSelected, such as the one that creates a
 * chart, gets no extra class.
 */
const toItem = (
  { key, label, isSelected, trackingId, onClick }: Choice,
  { isDisabled: disabled }: ReportModes,
): MenuItem => ({
  component: StyledButton,
  props: {
    key,
    label,
    title: label,
    disabled,
    trackingId,
    onClick,
    noPresetStyles: true,
    buttonClasses: isSelected ? 'selected' : '',
  },
});

/**
 * With singleChart, a submenu of charts takes the place of the two chart modes, and DATA remains
 * as a plain entry. The mobile version leaves out the title above the modes.
 */
function buildModes(report: ReportModes): MenuItem[] {
  const { viewMode, singleChart, isRenderMobileVersion, onChangeReportDataMode } = report;
  // Takes just the modes that DATA_MODES_MAP describes, since the label and tracking id come from
  // there. The map is declared further down, which works because it is read when the menu is
  // built, after the module has loaded.
  const createMode = (mode: ShownMode) =>
    toItem(
      {
        key: mode,
        label: localize(DATA_MODES_MAP[mode].labelKey),
        isSelected: viewMode === mode,
        trackingId: DATA_MODES_MAP[mode].trackingId,
        onClick: () => onChangeReportDataMode(mode),
      },
      report,
    );
  return [
    ...(isRenderMobileVersion ? [] : [createSeparator(localize('reports.viewType'))]),
    createMode('DATA'),
    ...(singleChart
      ? [buildCharts(report, singleChart)]
      : [createMode('CHARTS'), createMode('DATA_CHARTS')]),
  ];
}

/** A submenu with the charts of a view, for pages that show one chart at a time. */
function buildCharts(
  report: ReportModes,
  { chartSettings, selectedChartId, onSingleChartChange, onShowCreateChartPanel }: SingleChart,
): MenuItem {
  const label = localize('reports.viewCharts');
  // The position serves as the key, so charts with the same title still get different keys.
  const charts = chartSettings.map(({ id, chart_title }, index) =>
    toItem(
      {
        key: String(index),
        label: chart_title,
        isSelected: id === selectedChartId && report.viewMode === 'CHARTS',
        // Passes the id of the chart, not the position used as its key.
        onClick: () => onSingleChartChange(id),
      },
      report,
    ),
  );
  const create = {
    key: 'createChart',
    label: localize('reports.createChart'),
    onClick: onShowCreateChartPanel,
  };
  // The entry for a new chart comes first, even if the view has no charts yet. The separator is
  // added with the first chart, so two charts make four children: create, separator and the two
  // charts.
  return {
    props: { key: '1', label, disabled: report.isDisabled },
    children: [toItem(create, report), ...(charts.length ? [createSeparator(), ...charts] : [])],
  };
}

function buildDensities(report: ReportModes): MenuItem[] {
  const { isCompactView, isRenderMobileVersion, onChangeReportDataDensity } = report;
  const label = localize('reports.dataDensity');
  // The strict comparison means that neither density is marked as selected while isCompactView is
  // undefined.
  const createDensity = (isCompact: boolean) =>
    toItem(
      {
        key: isCompact ? 'compact' : 'standard',
        label: localize(isCompact ? 'reports.compact' : 'reports.standard'),
        isSelected: isCompactView === isCompact,
        trackingId: isCompact
          ? 'cd70eb8b-69b0-4e15-9486-08c2c0d6bd24'
          : '40993d38-fb47-4ee9-8533-c8241c784ad8',
        onClick: () => onChangeReportDataDensity(isCompact),
      },
      report,
    );
  const densities = [createDensity(true), createDensity(false)];
  // Three entries in the menu itself: the title, compact and standard. On the mobile version the
  // same two choices move into a submenu under one entry.
  if (!isRenderMobileVersion) return [createSeparator(label), ...densities];
  // The submenu's own entry is built without toItem, so it needs the disabled state set here.
  const { isDisabled: disabled } = report;
  const trackingId = '17e26418-21bb-4336-9355-9d4ce456bd6c';
  return [{ props: { key: 'dataDensity', label, disabled, trackingId }, children: densities }];
}

/**
 * With as const the label keys and icons keep their literal types and can't be reassigned in typed
 * code.
 */
export const DATA_MODES_MAP = {
  DATA: {
    labelKey: 'reports.viewData',
    icon: 'icon-reports',
    trackingId: 'e738ae82-846a-4717-b868-04be4685768e',
  },
  CHARTS: {
    labelKey: 'reports.viewCharts',
    icon: 'icon-pie-chart',
    trackingId: '29149c4d-e39f-4853-a095-c7513dcdd752',
  },
  DATA_CHARTS: {
    labelKey: 'reports.viewChartsAndData',
    icon: 'icon-charts-and-data',
    trackingId: 'b55f7ca7-fa6b-4c4a-a733-ee4fc0f664cb',
  },
} as const;
/**
 * Derived from the map, so a mode added there can be passed to createMode without a change here.
 */
type ShownMode = keyof typeof DATA_MODES_MAP;

/** The view mode that the switcher shows as selected: rows, unless the report shows charts. */
export const getShownMode = (mode?: ReportDataMode) =>
  DATA_MODES_MAP[mode === 'CHARTS' || mode === 'DATA_CHARTS' ? mode : 'DATA'];
