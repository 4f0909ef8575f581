/*
 * Shows the panel's frame at once and loads the view inside it on demand. While the view loads
 * there is a spinner, and after a failure a notice with a button that tries again. The question
 * and the sources pass through to the view, with defaults from `getSources` where the caller gives
 * none.
 */
import { localize } from '@tovu/i18n';
import { Spinner } from '../../../components/display/Spinner';
import { FailureNotice } from '../../../components/messages/FailureNotice';
import { useAsync } from '../../../core/react/hooks/commonHooks';
import { loadPart } from '../../../runtime/loaders/loadPart';
import { NavixAIPanelCompound } from './NavixAIPanelCompound';
import { getSources } from './sourceOptions';
import { NAVIX_AI_PANEL_TRACKING_IDS } from './trackingIds';
import type { NavixQuestion } from './useNavixAnswers';
import './texts';

const { COLLAPSE_PANEL, CLOSE_PANEL, EXPAND_PANEL } = NAVIX_AI_PANEL_TRACKING_IDS;
/**
 * Defined outside the component, so `useAsync` gets the same function at every render.
 */
const loadView = () => loadPart(import('./NavixAIPanelView'));

/** The panel that answers questions; opened through `GlobalPanel`. */
export function NavixAIPanelContainer({
  searchValue = '',
  sourcesList = getSources(),
  initialSource = getSources()[0] ?? '',
}: Partial<NavixQuestion>) {
  // `data` is checked first, so a view that has been loaded is shown whatever `isLoading` says.
  // With neither data nor loading, the attempt has failed.
  const { data, isLoading, refresh } = useAsync(loadView);
  return (
    <NavixAIPanelCompound
      collapseTrackingId={COLLAPSE_PANEL}
      closeTrackingId={CLOSE_PANEL}
      expandTrackingId={EXPAND_PANEL}
    >
      {data ? (
        <data.NavixAIPanelView
          searchValue={searchValue}
          sourcesList={sourcesList}
          initialSource={initialSource}
        />
      ) : isLoading ? (
        <Spinner />
      ) : (
        <FailureNotice onTryAgain={() => refresh()}>
          {localize('navixAI.panelNotLoaded')}
        </FailureNotice>
      )}
    </NavixAIPanelCompound>
  );
}
