import { localize } from '@tovu/i18n';
import { StyledButton } from '../../components/buttons/StyledButton';
import type { MenuItem } from '../../components/popovers/menus/menuLevels';
import type { ReportDataMode } from '../../services/reports/reportTypes';
import { reportToggles } from '../model/reportToggles';
import { createSeparator } from './actions/reportActions';
import './texts';

export interface ReportModeProps {
  viewMode?: ReportDataMode;
  isDisplayModeSwitcher?: boolean;
  isChartable?: boolean;
  /** The report shows one chart at a time. */
  isSingleChartMode?: boolean;
  chartSettings?: readonly { id: string; chart_title: string }[];
  selectedChartId?: string;
  isCompactView?: boolean;
  isRenderMobileVersion?: boolean;
  isBackgroundExportInProcess?: boolean;
  onChangeReportDataMode: (mode: ReportDataMode) => void;
  onChangeReportDataDensity?: (isCompact: boolean) => void;
  onSingleChartChange?: (id: string) => void;
  onShowCreateChartPanel?: () => void;
}

/** What can be chosen of how a report shows its data: as rows or charts, and how dense the rows are. */
export function buildModeSwitcherItems(props: ReportModeProps): MenuItem[] {
  return [
    ...(props.isDisplayModeSwitcher && props.isChartable ? buildModes(props) : []),
    ...(reportToggles.hasFrozenFormats() ? buildDensities(props) : []),
  ];
}

interface Choice {
  key: string;
  label: string;
  isSelected?: boolean;
  trackingId?: string;
  onClick?: () => void;
}

const toItem = (
  { key, label, isSelected, trackingId, onClick }: Choice,
  { isBackgroundExportInProcess: disabled }: ReportModeProps,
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

function buildModes(props: ReportModeProps): MenuItem[] {
  const { viewMode, isSingleChartMode, isRenderMobileVersion, onChangeReportDataMode } = props;
  const createMode = (mode: ShownMode) =>
    toItem(
      {
        key: mode,
        label: localize(DATA_MODES_MAP[mode].labelKey),
        isSelected: viewMode === mode,
        trackingId: DATA_MODES_MAP[mode].trackingId,
        onClick: () => onChangeReportDataMode(mode),
      },
      props,
    );
  return [
    ...(isRenderMobileVersion ? [] : [createSeparator(localize('reports.viewType'))]),
    createMode('DATA'),
    ...(isSingleChartMode
      ? [buildCharts(props)]
      : [createMode('CHARTS'), createMode('DATA_CHARTS')]),
  ];
}

/** The charts of a view, one of which is shown. */
function buildCharts(props: ReportModeProps): MenuItem {
  const { viewMode, chartSettings = [], selectedChartId } = props;
  const { onShowCreateChartPanel, onSingleChartChange } = props;
  const label = localize('reports.viewCharts');
  const charts = chartSettings.map(({ id, chart_title }, index) =>
    toItem(
      {
        key: String(index),
        label: chart_title,
        isSelected: id === selectedChartId && viewMode === 'CHARTS',
        onClick: () => onSingleChartChange?.(id),
      },
      props,
    ),
  );
  const create = {
    key: 'createChart',
    label: localize('reports.createChart'),
    onClick: onShowCreateChartPanel,
  };
  return {
    props: { key: '1', label, disabled: props.isBackgroundExportInProcess },
    children: [toItem(create, props), ...(charts.length ? [createSeparator(), ...charts] : [])],
  };
}

function buildDensities(props: ReportModeProps): MenuItem[] {
  const { isCompactView, isRenderMobileVersion, onChangeReportDataDensity } = props;
  const label = localize('reports.dataDensity');
  const createDensity = (isCompact: boolean) =>
    toItem(
      {
        key: isCompact ? 'compact' : 'standard',
        label: localize(isCompact ? 'reports.compact' : 'reports.standard'),
        isSelected: Boolean(isCompactView) === isCompact,
        trackingId: isCompact
          ? 'cd70eb8b-69b0-4e15-9486-08c2c0d6bd24'
          : '40993d38-fb47-4ee9-8533-c8241c784ad8',
        onClick: () => onChangeReportDataDensity?.(isCompact),
      },
      props,
    );
  const densities = [createDensity(true), createDensity(false)];
  if (!isRenderMobileVersion) return [createSeparator(label), ...densities];
  const disabled = props.isBackgroundExportInProcess;
  const trackingId = '17e26418-21bb-4336-9355-9d4ce456bd6c';
  return [{ props: { key: 'dataDensity', label, disabled, trackingId }, children: densities }];
}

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
type ShownMode = keyof typeof DATA_MODES_MAP;

/** Of any other mode, the switcher shows the rows. */
export const getShownMode = (mode?: ReportDataMode) =>
  DATA_MODES_MAP[mode === 'CHARTS' || mode === 'DATA_CHARTS' ? mode : 'DATA'];
