import { useStore } from '@nanostores/react';
import { type ComponentType, useEffect, useState } from 'react';
import { useEffectOnce, useEvent } from '../../core/react/hooks/commonHooks';
import { ContainerModel } from './ContainerModel';
import { type ContainerState, chooseScreen, type Screen } from './chooseScreen';
import { LoadingPage } from './landing/LoadingPage';
import { reportFailure } from './reportFailure';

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

/** The phone app's start page: a list of regions, or the punch clock while the phone is offline. */
export function AppContainer() {
  const [container] = useState(() => new ContainerModel());
  const state = useStore(container.$state);
  const { getPage, load } = usePages();
  useEffectOnce(() => {
    container.start();
    // The phone app's start takes three seconds. After one, the code of the next screen is loaded ahead.
    const timer = setTimeout(() => {
      const current = container.$state.get();
      load(chooseScreen({ ...current, target: current.userConfig?.webUrl, starting: false }));
    }, 1000);
    return () => clearTimeout(timer);
  });
  const screen = chooseScreen(state);
  useEffect(() => load(screen), [load, screen]);
  const Page = getPage(screen);
  const { status, userConfig } = state;
  return <Page status={status} userConfig={userConfig} onNavigate={container.navigate} />;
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
  const load = useEvent((screen: Screen) => {
    if (pages[screen]) return;
    const keep = (page: Page) => setPages((current) => ({ ...current, [screen]: page }));
    loadPage(screen).then(keep, reportFailure);
  });
  return { load, getPage: (screen: Screen) => pages[screen] ?? LoadingPage };
}
