/*
 * Shows the same totals twice: as plain text that wraps, and as buttons of which some wait in a
 * popover.
 */
import { useState } from 'react';
import { TotalAmounts } from './TotalAmounts';

const TOTALS = [
  { id: 'regular', amount: '152:30', title: 'Regular', icon: 'icon-schedule' },
  { id: 'overtime', amount: '12:15', title: 'Overtime', icon: 'icon-request' },
  { id: 'sick', amount: '8:00', title: 'Sick leave', icon: 'icon-note' },
  { id: 'vacation', amount: '16:00', title: 'Vacation', icon: 'icon-calendar' },
];

export const Totals = () => <TotalAmounts items={TOTALS} />;

export function Foldable() {
  const [pressed, setPressed] = useState<string | number>('nothing');
  // `TotalAmounts` calls `onClick` with the total's id, so the state setter fits without a
  // wrapper.
  const items = TOTALS.map((item) => ({ ...item, onClick: setPressed }));
  return (
    <>
      <TotalAmounts items={items} isOverflowSupported />
      <p>Last looked at: {pressed}</p>
    </>
  );
}
