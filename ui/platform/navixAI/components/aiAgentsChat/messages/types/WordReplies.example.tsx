/*
 * Shows replies made of words: Markdown with charts and diagrams, a chart with a message, and text
 * with explained terms. `overtime` is used twice, as JSON inside the Markdown of `ANSWER` and as
 * an object in `Chart`. `TextThatGrows` cuts `ANSWER` to a growing length to imitate a reply that
 * is still arriving.
 */
import { useEffect, useState } from 'react';
import { StyledButton } from '../../../../../components/buttons/StyledButton';
import { ExampleReply } from './exampleReply';
import { AiAgentChartMessageType } from './highchart/AiAgentChartMessageType';
import { RichText } from './richText/RichText';
import { TextMessage } from './text/TextMessage';

/**
 * Each series has one value per category, in the same order. The sums are 12 + 18.5 + 9 = 39.5 and
 * 4 + 7 + 11.25 = 22.25, together 61.75. `ANSWER` states these three numbers in its text, so they
 * have to change together.
 */
const overtime = {
  title: { text: 'Overtime: Łódź / København' },
  chart: { type: 'column', height: 240 },
  xAxis: { categories: ['May', 'June', 'July'] },
  legend: { enabled: true },
  series: [
    { name: 'Łódź', data: [12, 18.5, 9] },
    { name: 'København', data: [4, 7, 11.25] },
  ],
};

const ANSWER = `### Overtime since May

Your team worked **61.75 hours** more than planned:

| Place | Hours | Per person |
|---|---|---|
| Łódź | 39.5 | 3.3 |
| København | 22.25 | 1.6 |

\`\`\`qnt-highcharts
${JSON.stringify(overtime, null, 2)}
\`\`\`

Most of it comes from the inventory in June. This is how it gets paid:

\`\`\`mermaid
flowchart TB
  A[Hours] --> B{Planned?}
  B -->|no| C[Manager]
  B -->|yes| D[Payroll]
  C --> D
\`\`\`

1. Have a look at the [timesheets](#time/timesheet).
2. Tell me if I should write to the *two managers*.`;

export const Text = () => <ExampleReply Display={TextMessage} text={ANSWER} />;

/** A reply that arrives a few letters at a time. Parts that are complete don't change. */
export function TextThatGrows() {
  // It begins with the full length, so the text stands complete until the button sets the length
  // to 0.
  const [length, setLength] = useState(ANSWER.length);
  const isGrowing = length < ANSWER.length;
  // The effect depends on `isGrowing`, not on the length, so one timer serves the whole run and is
  // cleared when the text is complete.
  useEffect(() => {
    if (!isGrowing) return undefined;
    // The updater form is needed because the timer would otherwise keep adding to the length from
    // when it was set up. The last step can go past the end, which `slice` allows.
    const timer = setInterval(() => setLength((now) => now + 9), 40);
    return () => clearInterval(timer);
  }, [isGrowing]);
  return (
    <div style={{ display: 'grid', gap: 16 }}>
      <p>
        <StyledButton label="Ask again" onClick={() => setLength(0)} />
      </p>
      <ExampleReply Display={TextMessage} text={ANSWER.slice(0, length)} />
    </div>
  );
}

export const Chart = () => (
  <ExampleReply
    Display={AiAgentChartMessageType}
    text={{
      type: 'highchart',
      response: { message: 'These are the hours **since May**:', chart: overtime },
    }}
  />
);

/**
 * The first chart is JSON that breaks off. The second can be parsed, but `series` is an object
 * with a length instead of a list, `title` is a list, and an event handler is given as a string.
 * Raw HTML, a picture from another site and a link with a script follow.
 */
const HARMFUL = `A chart that isn't whole, and one that can't be drawn:

\`\`\`qnt-highcharts
{"title": {"text": "Hours"}, "series": [
\`\`\`

\`\`\`qnt-highcharts
{"chart": {"events": {"load": "alert(1)"}}, "series": {"data": {"length": 7}}, "title": ["x"]}
\`\`\`

<form action="https://example.com"><input name="password"></form>
<div class="c-popup" style="position:fixed;inset:0">A cover</div>

![A picture from elsewhere](https://example.com/pixel.png) [A link](javascript:alert(1))`;

export const HarmfulText = () => <ExampleReply Display={TextMessage} text={HARMFUL} />;

/**
 * The parts form one sentence, and the spaces around the terms belong to the text parts. The part
 * of type `other` has content too, so a display that ignores the type would show it.
 */
export const ExplainedWords = () => (
  <ExampleReply
    Display={RichText}
    text={{
      type: 'rich_text',
      response: {
        parts: [
          { type: 'text', content: 'You earn ' },
          {
            type: 'tooltip',
            label: 'accrued time off',
            tooltipText: 'Hours that are added to your balance with each pay period.',
          },
          { type: 'text', content: ' with each pay period, up to a ' },
          { type: 'tooltip', label: 'cap', tooltipText: 'No more is added above 240 hours.' },
          { type: 'other', content: 'Nobody sees this' },
          { type: 'text', content: '.' },
        ],
      },
    }}
  />
);
