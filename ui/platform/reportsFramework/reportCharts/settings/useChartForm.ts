/*
 * Runs the chart form: it opens a form state, tracks whether the user has changed it, and saves
 * it. The state as opened is kept as a baseline, and both the question on leaving and the shortcut
 * for an unchanged chart compare with it. On saving, the form becomes plain data, gets its
 * selectors and filters, and goes to the service or to the host's callbacks, depending on the
 * mode. An attempt that fails leaves behind what the next one needs to avoid storing the chart
 * twice.
 */
import { localize } from '@tovu/i18n';
import { useReducer, useRef, useState } from 'react';
import { type EditedPopupProps, useEditedPopup } from '../../../components/popups/useEditedPopup';
import { useEffectOnce, useEvent } from '../../../core/react/hooks/commonHooks';
import { deepEqual } from '../../../runtime/objects/objectUtils';
import { createOnce } from '../../../services/createOnce';
import { SYSTEM_DEFAULT_VIEW_ID } from '../../model/reportConstants';
import { ReportChartSettingsService } from '../data/ReportChartSettingsService';
import { ChartSettingTransformer } from '../model/ChartSettingTransformer';
import type { ChartFields, ChartSettingFormData, ReportChartSetting } from '../model/chartRecords';
import type { ChartFormProps } from './CreateReportChartSettingsContainer';
import { describeChoice, isAnySelectorEmpty, keepFirstEmployee } from './chartEmployees';
import { type ChartForm, reopenForm, startForm, toFormData, withTitle } from './chartForm';
import { toChartTypeOptions } from './chartTypeOptions';
import { getFormMode } from './formModes';
import './texts';

export type ChartFormOwnerProps = ChartFormProps &
  Pick<EditedPopupProps, 'ref'> & { chartFields: ChartFields };

/**
 * One shared array, so that the default for missing selectors is the same object in each render.
 */
const NONE: never[] = [];

/** The state of the form for a chart, and the functions that change and save it. */
export function useChartForm(props: ChartFormOwnerProps) {
  const { chartFields, chartSetting, chartSelectors = NONE, onCancel, ref } = props;
  const mode = getFormMode(props);
  // Read once, when the form opens. Chart types that arrive in later props don't affect an open
  // form.
  const [types] = useState(() => toChartTypeOptions(props.chartTypes));
  const [opened] = useState(() => {
    if (!chartSetting) return startForm(types, chartFields);
    const form = reopenForm(chartSetting, types, chartFields);
    if (mode !== 'CLONE') return form;
    const title = localize('reports.copyOfName', [form.title]);
    return { ...form, title };
  });
  const [form, setForm] = useState(opened);
  const employees = useChosenEmployees(chartSelectors);
  // Compares by value, so a change that the user has taken back no longer counts.
  const isChanged = employees.isChanged || !deepEqual(form, opened);
  const popup = useEditedPopup({ ref, close: onCancel }, isChanged);
  const store = useStore(props);

  return {
    mode,
    types,
    form,
    popup,
    chartSelectors,
    isAnySelectorEmpty: isAnySelectorEmpty(chartSelectors),
    checkSelectors: employees.check,
    /** Changes the chart's settings. The title changes with them, unless the user has entered one. */
    change: useEvent((getChange: (form: ChartForm) => Partial<ChartForm>) =>
      setForm((old) => withTitle({ ...old, ...getChange(old) })),
    ),
    save() {
      // Only an edit can be skipped. A new chart or a copy has to be stored even if the user
      // accepts it as it opened.
      const isEdit = mode === 'EDIT' || mode === 'EXTERNAL_EDIT';
      // `isChanged` alone isn't enough: if a saved column was missing, its replacement is already
      // part of the baseline. `isAsSaved` notices the difference, and the chart is saved with the
      // new column.
      if (isEdit && !isChanged && isAsSaved(form, chartSetting)) return popup.cancel();
      const { isSingleEmployee } = form.type?.config.selectorParams ?? {};
      return popup.apply(() =>
        store({
          ...toFormData(form),
          selectors: isSingleEmployee ? keepFirstEmployee(chartSelectors) : chartSelectors,
          filters: props.chartFilters ?? chartSetting?.filters,
        }),
      );
    },
  };
}

/** Whether the form has the chart's saved columns. Missing columns were replaced when it opened. */
function isAsSaved({ type, categories, metrics }: ChartForm, chart?: ReportChartSetting) {
  // The order counts: "Hours,People" and "People,Hours" are different charts.
  const listIds = (rows: readonly { id: string }[] = []) => rows.map(({ id }) => id).join();
  const isSame = (rows: ChartForm['categories'] | ChartForm['metrics'], saved?: { id: string }[]) =>
    listIds(rows.flatMap((row) => row?.field ?? [])) === listIds(saved);
  return (
    type?.id === chart?.chart_type &&
    isSame(categories, chart?.categories) &&
    isSame(metrics, chart?.metrics)
  );
}

/** Whether the user has selected other employees. Call `check` after each change, to compare again. */
function useChosenEmployees(selectors: NonNullable<ChartFormProps['chartSelectors']>) {
  // Nobody reads the count. Raising it renders the form again, which compares the selectors anew.
  const [, check] = useReducer((count: number) => count + 1, 0);
  // Undefined until the first effect has run, and until then nothing counts as changed.
  const [opened, setOpened] = useState<string>();
  // The field for a succession profile selects the first one by itself. That is no change by the user.
  useEffectOnce(() => setOpened(describeChoice(selectors)));
  return { check, isChanged: opened !== undefined && describeChoice(selectors) !== opened };
}

async function listCharts(reportId: string, settingsId: number | string) {
  const charts = await ReportChartSettingsService.getChartSettings(reportId, settingsId);
  return charts.map(({ id, chart_title }) => ({ id, name: chart_title }));
}

/** Returns a function that saves the form's chart. Trying again after an error creates no second one. */
function useStore(props: ChartFormOwnerProps) {
  const { reportId, settingsId = SYSTEM_DEFAULT_VIEW_ID, chartSetting } = props;
  // The chart that this form has already stored, if any. It outlives a failed callback, so the
  // next attempt can update it.
  const stored = useRef<ReportChartSetting>(undefined);
  // Created once for each open form, because a new function in each render would forget the
  // earlier attempts.
  const [create] = useState(() => {
    // Only new charts and copies need the list of existing charts to recognize one that was stored
    // although its answer was lost.
    const isNew = ['CREATE', 'CLONE'].includes(getFormMode(props));
    return createOnce(async () => (isNew ? await listCharts(reportId, settingsId) : []));
  });
  const storeNew = async (chart: ChartSettingFormData) => {
    const service = ReportChartSettingsService;
    // Without an id the chart is created. An id passed in, or else that of the chart stored
    // earlier, turns the attempt into an update.
    stored.current = await create(chart.chartTitle, (id = stored.current?.id) =>
      id === undefined
        ? service.createReportChartSetting(reportId, settingsId, chart)
        : service.updateReportChartSetting(reportId, settingsId, { ...chart, id }),
    );
    return stored.current;
  };
  const store = async (chart: ChartSettingFormData) => {
    const mode = getFormMode(props);
    const visible = props.isCreatedChartVisible ?? true;
    // Only CREATE and CLONE write through the service here. The other modes, EDIT included, hand
    // the chart to `onUpdate`.
    if (mode === 'CREATE') return props.onCreate?.(await storeNew({ ...chart, visible }));
    if (mode === 'CLONE' && chartSetting) {
      // A copy starts hidden, whatever `isCreatedChartVisible` says.
      const copy = await storeNew({ ...chart, visible: false });
      return props.onClone?.(copy, chartSetting.id);
    }
    const isExternal = props.isExternalChangeHandling;
    const dto = ChartSettingTransformer.toChartSettingDto({ ...chart, visible }, isExternal);
    // The kept fields come last, so an edited chart that was hidden stays hidden even though
    // `visible` is true by default. A new external chart has nothing to keep and uses the default.
    return props.onUpdate?.([{ ...dto, ...(chartSetting && pickKept(chartSetting)) }]);
  };
  // With `onWrite`, the host decides when the write runs, as it gets a function and not a promise.
  return (chart: ChartSettingFormData) =>
    props.onWrite ? props.onWrite(() => store(chart)) : store(chart);
}

/** The fields of a chart that the form doesn't change. */
const pickKept = (chart: ReportChartSetting) => ({
  id: chart.id,
  report_id: chart.report_id,
  _links: chart._links,
  report_chart_width: chart.report_chart_width,
  report_chart_height: chart.report_chart_height,
  sizeOptions: chart.sizeOptions,
  visible: chart.visible,
  popular: chart.popular,
  recent: chart.recent,
});
