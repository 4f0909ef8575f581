import { useState } from 'react';
import { flushSync } from 'react-dom';
import { Router } from '../../core/router/Router';
import { StyledButton } from '../buttons/StyledButton';
import { PageLayout } from './PageLayout';

const { Header, Content } = PageLayout;

const IDS = Array.from({ length: 10_000 }, (_, index) => 1001 + index);

let redraw: () => void;

/** The page of one of 10,000 people who were selected in a list. */
export function OneOfTenThousand() {
  const [count, setCount] = useState(() => {
    Router.update(
      { ...Router.getParams(), id: IDS.at(-2) },
      { objectScrollerData: { objects: IDS.join() } },
    );
    return 0;
  });
  redraw = () => setCount(count + 1);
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

function measureRedraws() {
  const start = performance.now();
  for (let times = 0; times < 200; times++) flushSync(redraw);
  return `${((performance.now() - start) / 200).toFixed(2)} ms`;
}

// `npm run bench` runs and prints this.
Object.assign(window, {
  measurements: { 'A header over 10,000 selected keys': measureRedraws },
});
