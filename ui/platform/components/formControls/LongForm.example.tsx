import { useState } from 'react';
import { LayoutColumns } from '../layout/LayoutColumns';
import { FormControl } from './control/FormControl';
import { TextInputControl } from './inputs/TextInputControl';
import { measureTyping } from './measureTyping.example';
import { CurrencyInputControl } from './numbers/CurrencyInputControl';

const WEEKDAYS = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday'];
/** Five days in each of twenty weeks. */
const DAYS = Array.from({ length: 100 }, (_, index) => ({
  id: index + 1,
  label: `${WEEKDAYS[index % 5]}, week ${Math.floor(index / 5) + 1}`,
}));

/**
 * A form with 200 fields, half of them for amounts of money, in which the speed of typing is measured. All
 * values are in one component, as in our longest forms.
 */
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

// Measurements of typing in a long form, which `npm run bench` runs and prints.
Object.assign(window, {
  measurements: {
    'Typing in a form of 200 fields': () =>
      measureTyping('shift-50', 'Warehouse 4, early shift with Amélie'),
    'Typing money there': () => measureTyping('rate-50', '123456789.75'),
  },
});
