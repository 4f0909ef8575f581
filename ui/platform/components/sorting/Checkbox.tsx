import type { ReactNode } from 'react';
import { CheckBox } from '../selection/CheckBox';

interface CheckboxProps {
  label: ReactNode;
  /** Stands behind the label. */
  titleSign?: ReactNode;
  /** Says in full what the choice does. */
  tip?: string;
  checked?: boolean;
  onChange?: () => void;
}

/** One choice in the list of a popover that sorts or filters. */
export const Checkbox = ({ label, titleSign, tip, checked, onChange }: CheckboxProps) => (
  <li title={tip}>
    <CheckBox
      ariaLabel={tip}
      checked={checked}
      onChange={onChange}
      label={
        <>
          {label}
          {titleSign}
        </>
      }
    />
  </li>
);
