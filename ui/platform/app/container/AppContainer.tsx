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
    // Nothing before the clock reckons with dates.
    if (!('Temporal' in globalThis)) await import('temporal-polyfill/global');
    return (await import('./clock/Clock')).Clock;
  },
  regions: async () => (await import('./region/RegionsPage')).RegionsPage,
};

/** The phone app's start page: shows what fits the state of the start and of the network. */
export function AppContainer() {
  const [container] = useState(() => new ContainerModel());
  const state = useStore(container.$state);
  const { getPage, load } = usePages();
  useEffectOnce(() => {
    container.start();
    // The start takes three seconds. The first is for what is seen by then.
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
  // There is nothing that could go wrong with the ring, and the first screen needs no more than it.
  if (screen === 'loading') return page;
  const [Page, { guardPage }] = await Promise.all([page, import('./guardPage')]);
  return guardPage(Page);
}

/** Not by `lazy`: it holds back for a third of a second what has been loaded long ago. */
function usePages() {
  const [pages, setPages] = useState<Partial<Record<Screen, Page>>>({});
  const load = useEvent((screen: Screen) => {
    if (pages[screen]) return;
    const keep = (page: Page) => setPages((current) => ({ ...current, [screen]: page }));
    loadPage(screen).then(keep, reportFailure);
  });
  return { load, getPage: (screen: Screen) => pages[screen] ?? LoadingPage };
}
