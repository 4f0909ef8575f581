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

/** Parameters that are removed from the address once they have set the view that opens first. */
const ONE_SHOT = [
  'settingsId',
  'initialReportColumnFilters',
  'initialReportGlobalFilters',
  'showCharts',
];

type PageProps = InlineReportProps & {
  /** Must not be set: only reports with their own page are identified by an id. */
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

/** The view that is open in a report inside a page. */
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
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when the host chooses another view.
  useLayoutEffect(follow, [settingsId]);
  // Parameters may change at any time. The next request uses the latest ones.
  const parameters = readHostParameters(props) ?? view?.parameters;
  return view && { ...view, ...supplied, parameters };
}
