import { useState } from 'react';
import { LayoutColumns } from '../layout/LayoutColumns';
import { FormControl } from './control/FormControl';
import { TextInputControl } from './inputs/TextInputControl';
import { CurrencyInputControl } from './numbers/CurrencyInputControl';

const WEEKDAYS = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday'];
/** Five days in each of twenty weeks. */
const DAYS = Array.from({ length: 100 }, (_, index) => ({
  id: index + 1,
  label: `${WEEKDAYS[index % 5]}, week ${Math.floor(index / 5) + 1}`,
}));

/** As many fields as our longest screens have, half of them for money, all in the state of one owner. */
export function ShiftPlan() {
  const [shifts, setShifts] = useState<Record<string, string>>({});
  const [rates, setRates] = useState<Record<string, number | null>>({});
  const [changeShift] = useState(() => (value: string, name = '') => {
    setShifts((old) => ({ ...old, [name]: value }));
  });
  const [changeRate] = useState(() => (value: number | null, name = '') => {
    setRates((old) => ({ ...old, [name]: value }));
  });
  return (
    <FormControl>
      <LayoutColumns isForm>
        {DAYS.flatMap(({ id, label }) => [
          <TextInputControl
            key={`shift-${id}`}
            name={`shift-${id}`}
            label={label}
            required
            value={shifts[`shift-${id}`]}
            onChange={changeShift}
          />,
          <CurrencyInputControl
            key={`rate-${id}`}
            name={`rate-${id}`}
            label={`Rate on ${label}`}
            value={rates[`rate-${id}`]}
            onChange={changeRate}
          />,
        ])}
      </LayoutColumns>
    </FormControl>
  );
}

/** Types a text into one of the fields, and tells how long a key takes until the page stands again. */
async function measureTyping(name: string, text: string) {
  const field = document.querySelector<HTMLInputElement>(`[name="${name}"]`);
  const times: number[] = [];
  for (const character of text) {
    field?.focus();
    const start = performance.now();
    // Masks listen to what the browser announces for a key, which a script has to do by itself.
    const isFree = field?.dispatchEvent(
      new InputEvent('beforeinput', {
        inputType: 'insertText',
        data: character,
        bubbles: true,
        cancelable: true,
      }),
    );
    if (isFree) document.execCommand('insertText', false, character);
    await nextTask();
    document.body.getBoundingClientRect();
    times.push(performance.now() - start);
  }
  times.sort((a, b) => a - b);
  const [median = 0, slowest = 0] = [times[times.length >> 1], times.at(-1)];
  return `${median.toFixed(1)} ms a key, ${slowest.toFixed(1)} ms the slowest`;
}

function nextTask() {
  const { port1, port2 } = new MessageChannel();
  port2.postMessage(null);
  return new Promise((resolve) => {
    port1.onmessage = resolve;
  });
}

// `npm run bench` runs and prints these.
Object.assign(window, {
  measurements: {
    'Typing in a form of 200 fields': () =>
      measureTyping('shift-50', 'Warehouse 4, early shift with Amélie'),
    'Typing money there': () => measureTyping('rate-50', '123456789.75'),
  },
});
