/*
 * Shows popovers in typical uses: opened by their own button, with a preferred side, and beside an
 * element of the page's choice. In the first two, `Popover` keeps the open state itself; in the
 * last, the example holds the state and passes it to `SimplePopover`.
 */
import { useRef, useState } from 'react';
import { Row } from '../buttons/exampleLayout';
import { StyledButton } from '../buttons/StyledButton';
import { Popover } from './Popover';
import { SimplePopover } from './panel/SimplePopover';

const balances = [
  ['Vacation', '14.5 days'],
  ['Sick leave', '8 days'],
  ['Overtime', '6:45 h'],
];

/**
 * `close` is optional because the elements below are written without it.
 */
const LeaveBalance = ({ close }: { close?: () => void }) => (
  <div style={{ width: 240 }}>
    <h3>Leave of Łukasz O’Brien</h3>
    <table style={{ width: '100%', margin: '8px 0 16px' }}>
      <tbody>
        {balances.map(([name, amount]) => (
          <tr key={name}>
            <td style={{ padding: '4px 0' }}>{name}</td>
            <td style={{ textAlign: 'end' }}>{amount}</td>
          </tr>
        ))}
      </tbody>
    </table>
    <StyledButton label="Request leave" primary isFullWidth onClick={close} />
  </div>
);

/**
 * The second popover has no visible label, so `ariaLabel` names its button. Its `tooltipText` also
 * keeps `PopoverButton` from setting a `title`, which would show the same words twice.
 */
export const WithTrigger = () => (
  <Row>
    <Popover label="Leave balance" iconClasses="icon-field-dpd">
      <LeaveBalance />
    </Popover>
    <Popover ariaLabel="Leave balance" iconName="icon-calendar" tooltipText="Leave balance">
      <LeaveBalance />
    </Popover>
    <Popover label="Not now" iconClasses="icon-field-dpd" disabled>
      <LeaveBalance />
    </Popover>
  </Row>
);

const SIDES = ['top', 'right', 'bottom', 'left'] as const;
/**
 * Equal priorities for the four sides. Each example raises one of them to 2 after the spread, as a
 * later key wins: 'top' yields 2 for the top and 1 for the others.
 */
const NO_SIDE = { top: 1, right: 1, bottom: 1, left: 1 };

export const Sides = () => (
  <Row>
    {SIDES.map((side) => (
      <Popover
        key={side}
        label={side}
        buttonClasses="m-border"
        positionPriorities={{ ...NO_SIDE, [side]: 2 }}
      >
        <p>Shift swap with Renée on Friday</p>
      </Popover>
    ))}
  </Row>
);

export function BesideAnyElement() {
  // The ref is still null during the first render. The click that opens the popover renders again,
  // and by then `anchor.current` holds the element.
  const anchor = useRef<HTMLDivElement>(null);
  const [isOpen, setIsOpen] = useState(false);
  return (
    <div ref={anchor} style={{ width: 'fit-content' }}>
      <StyledButton label="Show the shift" onClick={() => setIsOpen(!isOpen)} />
      <SimplePopover relativeTo={anchor.current} isOpen={isOpen} onClose={() => setIsOpen(false)}>
        <p>Early shift, 06:00 to 14:00, Warehouse 3</p>
      </SimplePopover>
    </div>
  );
}
