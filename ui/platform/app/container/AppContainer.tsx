import { useStore } from '@nanostores/react';
import { localize } from '@tovu/i18n';
import { type ComponentType, useEffect, useState } from 'react';
import { NativeAlertService } from '../../core/device/NativeAlertService';
import { useEffectOnce, useEvent } from '../../core/react/hooks/commonHooks';
import { ContainerModel } from './ContainerModel';
import { type ContainerState, chooseScreen, type Screen } from './chooseScreen';
import { LoadingPage } from './landing/LoadingPage';
import { reportFailure } from './reportFailure';
import '../../components/messages/texts';
import '../../components/modals/texts';

interface PageProps extends Pick<ContainerState, 'status' | 'userConfig'> {
  onNavigate: ContainerModel['navigate'];
}
type Page = ComponentType<PageProps>;

const LOADERS: Record<Screen, () => Promise<Page>> = {
  loading: async () => LoadingPage,
  sibling: async () => (await import('./sibling/SiblingProductPage')).SiblingProductPage,
  async clock() {
    // The punch clock is the first screen that needs `Temporal`, which some web views lack.
    if (!('Temporal' in globalThis)) await import('temporal-polyfill/global');
    return (await import('./clock/Clock')).Clock;
  },
  regions: async () => (await import('./region/RegionsPage')).RegionsPage,
};

/** The phone app's start page: asks for the user's company, or shows the punch clock while offline. */
export function AppContainer() {
  const [container] = useState(() => new ContainerModel());
  const state = useStore(container.$state);
  const { getPage, load } = usePages();
  useEffectOnce(() => {
    container.start();
    // The phone app's start takes three seconds. After one, the code of the next screen is loaded ahead.
    const timer = setTimeout(() => {
      const current = container.$state.get();
      const next = { ...current, target: current.userConfig?.webUrl, starting: false };
      load(chooseScreen(next)).catch(reportFailure);
    }, 1000);
    return () => clearTimeout(timer);
  });
  const screen = chooseScreen(state);
  useEffect(() => {
    load(screen).catch(startAgain);
  }, [load, screen]);
  const Page = getPage(screen);
  const { status, isBack, userConfig } = state;
  return (
    <Page
      status={isBack ? 'online' : status}
      userConfig={userConfig}
      onNavigate={container.navigate}
    />
  );
}

async function loadPage(screen: Screen) {
  const page = LOADERS[screen]();
  // The loading screen can't fail, so the first render does without the code of `guardPage`.
  if (screen === 'loading') return page;
  const [Page, { guardPage }] = await Promise.all([page, import('./guardPage')]);
  return guardPage(Page);
}

/** Replaces React's `lazy`, which delays pages by a third of a second even if they are loaded. */
function usePages() {
  const [pages, setPages] = useState<Partial<Record<Screen, Page>>>({});
  const load = useEvent(async (screen: Screen) => {
    if (pages[screen]) return;
    const page = await loadPage(screen);
    setPages((current) => ({ ...current, [screen]: page }));
  });
  return { load, getPage: (screen: Screen) => pages[screen] ?? LoadingPage };
}

/** Tells the user that a page's code can't be loaded. The alert is the phone's, so it needs no more code. */
async function startAgain(failure: unknown) {
  reportFailure(failure);
  await NativeAlertService.showAlert({
    title: localize('core.alertTitleOhNo'),
    message: localize('core.unableToProcessRequest'),
    buttonLabel: localize('actions.tryAgain'),
  });
  location.reload();
}
