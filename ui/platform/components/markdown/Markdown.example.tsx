/*
 * Shows the markdown and diagram components with sample texts, and measures how fast markdown
 * renders while it grows. The exported components are the examples: finished replies, diagrams,
 * and a simulated stream that feeds one text to both components. The measurement works outside of
 * them, in a React root of its own, and is published on `window` for the bench run.
 */
import { useEffect, useState } from 'react';
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { StyledButton } from '../buttons/StyledButton';
import { DiagramView } from './DiagramView';
import { Markdown } from './Markdown';

/**
 * The minimum of 0 lets the column be narrower than its content, so wide tables and code scroll
 * inside it instead of stretching it.
 */
const column = {
  display: 'grid',
  gap: 16,
  maxWidth: 560,
  gridTemplateColumns: 'minmax(0, 1fr)',
} as const;

const REPLY = `You have **three requests** to look at before Friday. Two of them overlap with the inventory of Warehouse 4:

| Name | Days | Reason | Left this year |
|---|---|---|---|
| Amélie Noël | June 3 to 7 | Vacation | 12.5 |
| Bram Ødegård | June 5 | Doctor | 4 |
| Søren Åkesson | June 6 to 19 | Parental leave, **first part** | 40 |

What you could do:

1. Approve the doctor’s visit, as it is for one morning.
2. Ask Søren whether his leave can begin after the inventory.
   - Zoë Ibáñez can stand in for him from June 10.
3. Leave the vacation as it is.

> Requests that nobody answers within five days go to your own manager.

See [the team’s calendar](#time/calendar) or \`Time > Requests\`.`;

export const Reply = () => (
  <div style={column}>
    <Markdown>{REPLY}</Markdown>
  </div>
);

const ELEMENTS = `# Heading one
## Heading two
### Heading three
Some _words_, some ~~old~~ ones, a \`code\` and H<sub>2</sub>O. An outside picture shows its text: ![Map of the site](https://example.com/map.png)

- [x] Hours are approved
- [ ] Overtime is planned

\`\`\`
2027-06-03  08:00  16:30  Store 12 in Łódź, with a line that is wider than a phone
\`\`\`
***
<button style="position:fixed;inset:0">What isn’t text</button> and <b onclick="alert(1)">x</b> <script>alert(1)</script>`;

export const EveryElement = () => (
  <div style={column}>
    <Markdown>{ELEMENTS}</Markdown>
  </div>
);

const FLOW = `flowchart LR
  A[Request] --> B{Enough days left?}
  B -->|yes| C[Manager]
  B -->|no| D[Back to the employee]
  C --> E[Calendar]`;

const SEQUENCE = `sequenceDiagram
  Zoë->>Service: Clock in
  Service-->>Zoë: Which cost center?
  Zoë->>Service: Warehouse 4`;

const HOURS = `pie title Hours this week
  "Warehouse 4" : 22
  "Store 12" : 11.5
  "Training" : 5`;

/**
 * The last diagram never closes its bracket, so it shows the error message, after the delay that
 * `DiagramView` grants to invalid texts.
 */
export const Diagrams = () => (
  <div style={{ display: 'grid', gap: 16, gridTemplateColumns: 'minmax(0, 1fr)' }}>
    <DiagramView text={FLOW} />
    <DiagramView text={SEQUENCE} />
    <DiagramView text={HOURS} />
    <DiagramView text={'flowchart LR\n  A[Request --> B'} />
  </div>
);

/** Simulates a growing reply: returns how many characters are visible. Each new `run` starts from 0. */
function useStream(length: number, run: number) {
  // Starts with the full length, so the example shows the finished text until the first run.
  const [shown, setShown] = useState(length);
  useEffect(() => {
    if (!run) return undefined;
    setShown(0);
    // Adds 7 characters every 40 ms, about 175 per second. The minimum stops the count at the end:
    // a length of 10 gives 0, 7, 10, 10.
    const timer = setInterval(() => setShown((count) => Math.min(count + 7, length)), 40);
    return () => clearInterval(timer);
  }, [length, run]);
  return shown;
}

/** A reply that arrives a few characters at a time. */
export function GrowingReply() {
  const [run, setRun] = useState(0);
  // One count covers both texts. At 20 characters past the end of `REPLY`, the reply is complete
  // and the diagram gets its first 20 characters.
  const shown = useStream(REPLY.length + FLOW.length, run);
  return (
    <div style={column}>
      <StyledButton label="Ask again" onClick={() => setRun(run + 1)} />
      <Markdown>{REPLY.slice(0, shown)}</Markdown>
      {shown > REPLY.length && <DiagramView text={FLOW.slice(0, shown - REPLY.length)} />}
    </div>
  );
}

const nextFrame = () => new Promise(requestAnimationFrame);

/** Renders a reply of 10 kB in 100 pieces, and measures the time for each piece, with its layout. */
async function measurePieces() {
  const place = document.createElement('div');
  document.body.append(place);
  const root = createRoot(place);
  const reply = Array.from({ length: 10 }, () => REPLY)
    .join('\n\n')
    .slice(0, 10_000);
  const times: number[] = [];
  for (let piece = 1; piece <= 100; piece++) {
    // Waiting for a frame lets the browser paint the previous piece outside the measured time.
    await nextFrame();
    const start = performance.now();
    // `root.render` alone would only schedule the work. `flushSync` finishes it, including layout
    // effects, before the clock is read.
    flushSync(() => root.render(<Markdown>{reply.slice(0, piece * 100)}</Markdown>));
    // Reading the box forces the layout, which would otherwise happen after the measurement.
    place.getBoundingClientRect();
    times.push(performance.now() - start);
  }
  root.unmount();
  place.remove();
  times.sort((a, b) => a - b);
  // Of the 100 sorted times, index 50 is the upper of the two middle ones, and the last is the
  // slowest.
  return `${times[50]?.toFixed(1)} ms, ${times.at(-1)?.toFixed(1)} ms the slowest`;
}
// Measurements that `npm run bench` runs and prints.
Object.assign(window, { measurements: { 'A piece of a reply of 10 kB': measurePieces } });
