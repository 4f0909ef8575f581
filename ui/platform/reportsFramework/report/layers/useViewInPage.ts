import { useLayoutEffect, useRef } from 'react';
import { PageStateService } from '../../../core/pageState/PageStateService';
import { makePageStateKey, PAGE_STATE_KEYS } from '../../../core/pageState/pageStateKeys';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { Router } from '../../../core/router/Router';
import type { ReportApiInputProps } from '../../api/ReportApiProps';
import { shareState, stopSharingState, takeSharedState } from '../../model/changes/sharedPageState';
import {
  checkReportPlace,
  type InlineReportProps,
  openViewInPage,
  readHostParameters,
} from './openedView';
import { useOpenedView } from './useOpenedView';

/** They are for the first opening. Afterwards the page keeps which view is open. */
const ONE_SHOT = [
  'settingsId',
  'initialReportColumnFilters',
  'initialReportGlobalFilters',
  'showCharts',
];

type PageProps = InlineReportProps & {
  /** Only reports with a page of their own have one. */
  reportId?: string | number;
} & Pick<
    ReportApiInputProps,
    | 'dirtyCheckPluginRef'
    | 'externalStateService'
    | 'externalStateSuffix'
    | 'isIgnoreSavedStateRestore'
    | 'isSaveStateEnabled'
  >;

type ViewInPage = ReturnType<typeof openViewInPage>;

const switchTo = (view: ViewInPage, settingsId: number) => ({ ...view, settingsId });

/** For a report inside a page. */
export function useViewInPage(props: PageProps, { isAwareOfRouter = true } = {}) {
  const { isSaveStateEnabled = true, externalStateService = PageStateService } = props;
  const { view, setView, supplied } = useOpenedView(props.dirtyCheckPluginRef, switchTo);
  const latest = useRef(view);
  latest.current = view;

  const open = useEvent(() => {
    const reportKey = checkReportPlace(props);
    const route = isAwareOfRouter ? Router.getParams() : {};
    if (!isSaveStateEnabled) {
      setView(openViewInPage(props, route));
      return undefined;
    }
    const key = makePageStateKey(
      PAGE_STATE_KEYS.WITH_REPORT_STATE_PARAMS,
      props.externalStateSuffix,
    );
    const place = { key, externalStateService, reportKey };
    shareState(place, () => ({ settingsId: latest.current?.settingsId }));
    const saved = takeSharedState(place);
    setView(openViewInPage(props, route, props.isIgnoreSavedStateRestore ? {} : saved));
    if (isAwareOfRouter) Router.removeParams(ONE_SHOT);
    return () => stopSharingState(place);
  });
  useLayoutEffect(open, [open]);

  const { settingsId } = props;
  const follow = useEvent(() => {
    const isOther = view && settingsId && Number(settingsId) !== view.settingsId;
    if (isOther) setView(openViewInPage(props, isAwareOfRouter ? Router.getParams() : {}));
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: a host names another view.
  useLayoutEffect(follow, [settingsId]);
  // The parameters may change at any time, and the next request takes the newest.
  const parameters = readHostParameters(props) ?? view?.parameters;
  return view && { ...view, ...supplied, parameters };
}
