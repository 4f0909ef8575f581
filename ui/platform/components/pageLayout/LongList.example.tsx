/*
 * Renders a page as if 10,000 records had been selected before it opened, and measures the mean
 * time of one re-render. The component hands its re-render function to the module, so it must be
 * mounted first.
 */
import { useState } from 'react';
import { flushSync } from 'react-dom';
import { Router } from '../../core/router/Router';
import { StyledButton } from '../buttons/StyledButton';
import { PageLayout } from './PageLayout';

const { Header, Content } = PageLayout;

const IDS = Array.from({ length: 10_000 }, (_, index) => 1001 + index);

let rerender: () => void;

/** The page of one of 10,000 employees who were selected in a list. */
export function OneOfTenThousand() {
  const [count, setCount] = useState(() => {
    Router.update(
      { ...Router.getParams(), id: IDS.at(-2) },
      { objectScrollerData: { objects: IDS.join() } },
    );
    return 0;
  });
  // Renewed on each render, because it captures `count`: an old one would set the same number
  // again and cause no render.
  rerender = () => setCount(count + 1);
  return (
    <PageLayout>
      <Header title="Ioana Pătrașcu">
        <Header.HeaderActions buttons={<StyledButton label="Approve" primary />} />
      </Header>
      <Content>
        <p>All hours of June are entered.</p>
      </Content>
    </PageLayout>
  );
}

function measureRerenders() {
  const start = performance.now();
  // Without `flushSync`, React would batch the 200 calls into a single render.
  for (let times = 0; times < 200; times++) flushSync(rerender);
  return `${((performance.now() - start) / 200).toFixed(2)} ms`;
}

// A measurement that `npm run bench` runs and prints.
Object.assign(window, {
  measurements: { 'A header over 10,000 selected keys': measureRerenders },
});
