import { useStore } from '@nanostores/react';
import { localize } from '@tovu/i18n';
import { atom } from 'nanostores';
import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { StyledButton } from '../components/buttons/StyledButton';
import { FailureNotice } from '../components/messages/FailureNotice';
import {
  modifiersToClassNames,
  useNewBrandingModifiers,
} from '../components/theming/themeModifiers';
import { throwErrorInDev } from '../core/errors/debugUtils';
import { joinClassNames, type ModifiersValue } from '../core/react/classNames';
import { useBackgroundModifiers } from '../core/react/hooks/modifierHooks';
import { loadPart } from '../runtime/loaders/loadPart';
import type { Chart } from './Chart';
import type { ChartOptions } from './ChartOptions';
import './ChartInner.css';
import './texts';

type Modules = typeof import('./ChartModules');

let modules: Modules | undefined;

export interface ChartInnerHandle {
  /** Applies the given options, or those of the `chartOptions` prop again. */
  updateChart: (options?: ChartOptions) => void;
  getChartOptions: () => ChartOptions | undefined;
  destroyChart: () => void;
}

interface ChartInnerProps {
  id?: string;
  classNames?: ModifiersValue;
  /** By default, the height in `chartOptions` applies. */
  height?: string;
  /** A new object replaces the chart by a new one. */
  chartOptions?: ChartOptions;
  ref?: Ref<ChartInnerHandle>;
}

/** A chart, which lives as long as the component is mounted. */
export function ChartInner({ id, classNames, height, chartOptions, ref }: ChartInnerProps) {
  const container = useRef<HTMLDivElement>(null);
  const chart = useRef<Chart>(undefined);
  const { isLoaded, hasFailed, load } = useChartModules();
  const branding = modifiersToClassNames(useNewBrandingModifiers());
  const surface = useBackgroundModifiers();
  const latestBranding = useRef(branding);
  latestBranding.current = branding;

  useEffect(() => {
    if (!isLoaded || !modules) return;
    chart.current = modules.createChart({
      chartOptions,
      chartContainer: container.current,
      brandingModifiers: latestBranding.current,
    });
  }, [isLoaded, chartOptions]);

  // Destroys the chart at unmounting, unless `destroyChart` was called before.
  useEffect(
    () => () => {
      chart.current?.destroy();
      chart.current = undefined;
    },
    [],
  );

  useImperativeHandle(ref, () => ({
    updateChart(options = chartOptions) {
      if (!isLoaded) return;
      if (!chart.current) {
        throwErrorInDev(
          'ChartInner: the chart update was aborted, because the chart instance is missing. Was an update attempted after the component went away?',
        );
        return;
      }
      chart.current.update(options ?? {});
      chart.current.refit();
    },
    getChartOptions: () => chartOptions,
    destroyChart() {
      if (!chart.current) {
        throwErrorInDev(
          'ChartInner: destroying the chart was aborted, because the chart instance is missing.',
        );
        return;
      }
      chart.current.destroy();
      chart.current = undefined;
    },
  }));

  if (hasFailed) {
    return (
      <FailureNotice
        title={localize('charts.loadFailed')}
        buttons={<StyledButton onClick={load}>{localize('actions.tryAgain')}</StyledButton>}
      >
        {localize('core.checkConnection')}
      </FailureNotice>
    );
  }
  return (
    <div
      ref={container}
      id={id}
      className={joinClassNames('c-chart-container', classNames, branding, surface)}
      aria-busy={!isLoaded || undefined}
      // Reserves the chart's height while it loads.
      style={{ height: isLoaded || height ? height : (chartOptions?.chart?.height ?? 400) }}
    />
  );
}

type LoadState = 'idle' | 'loading' | 'loaded' | 'failed';

/** Whether the code for charts is loaded. All charts share this state, so one retry serves them all. */
const loadState = atom<LoadState>('idle');

/** Pages that will show charts call this early, while their data is loading. */
export function loadChartModules() {
  if (['loading', 'loaded'].includes(loadState.get())) return;
  loadState.set('loading');
  loadPart(import('./ChartModules')).then(
    (part) => {
      modules = part;
      loadState.set('loaded');
    },
    (error) => {
      console.error(error);
      loadState.set('failed');
    },
  );
}

function useChartModules() {
  const state = useStore(loadState);
  useEffect(loadChartModules, []);
  return { isLoaded: state === 'loaded', hasFailed: state === 'failed', load: loadChartModules };
}
