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
  /** Applies these options, or the current ones again. */
  updateChart: (options?: ChartOptions) => void;
  getChartOptions: () => ChartOptions | undefined;
  destroyChart: () => void;
}

interface ChartInnerProps {
  /** Of the chart's element. */
  id?: string;
  classNames?: ModifiersValue;
  /** Without one, the tree's height counts. */
  height?: string;
  /** A new object draws a new chart. */
  chartOptions?: ChartOptions;
  ref?: Ref<ChartInnerHandle>;
}

/** One chart, drawn for as long as the component is there. */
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

  // An owner may have destroyed the chart before: then nothing is left to do.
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
      // Keeps the room of what comes, as far as its owner has it.
      style={{ height: isLoaded || height ? height : (chartOptions?.chart?.height ?? 400) }}
    />
  );
}

type LoadState = 'idle' | 'loading' | 'loaded' | 'failed';

/** For all charts of the page: another try of one is one for each. */
const loadState = atom<LoadState>('idle');

/** Pages that know of charts to come call it while their data is on its way. */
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
