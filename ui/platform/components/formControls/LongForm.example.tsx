import { useState } from 'react';
import { LayoutColumns } from '../layout/LayoutColumns';
import { FormControl } from './control/FormControl';
import { TextInputControl } from './inputs/TextInputControl';

const WEEKDAYS = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday'];
/** Five days in each of forty weeks. */
const FIELDS = Array.from({ length: 200 }, (_, index) => ({
  name: `shift-${index + 1}`,
  label: `${WEEKDAYS[index % 5]}, week ${Math.floor(index / 5) + 1}`,
}));

/** As many fields as our longest screens have, all in the state of one owner. */
export function ShiftPlan() {
  const [values, setValues] = useState<Record<string, string>>({});
  const change = (value: string, name = '') => setValues((old) => ({ ...old, [name]: value }));
  const [handleChange] = useState(() => change);
  return (
    <FormControl>
      <LayoutColumns isForm>
        {FIELDS.map(({ name, label }) => (
          <TextInputControl
            key={name}
            name={name}
            label={label}
            required
            value={values[name]}
            onChange={handleChange}
          />
        ))}
      </LayoutColumns>
    </FormControl>
  );
}

/** Types a text into one of the fields, and tells how long a key takes until the page stands again. */
async function measureTyping() {
  const field = document.querySelector<HTMLInputElement>('[name="shift-100"]');
  const times: number[] = [];
  for (const letter of 'Warehouse 4, early shift with Amélie') {
    field?.focus();
    const start = performance.now();
    document.execCommand('insertText', false, letter);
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
Object.assign(window, { measurements: { 'Typing in a form of 200 fields': measureTyping } });
