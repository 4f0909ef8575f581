/*
 * Lays out the rows of the switchboard as titled groups of labelled inputs. The inputs hold no
 * state: they show the value passed in and report a change to the caller, who must pass the new
 * value back for it to show.
 */
import { type ReactNode, useId } from 'react';

export function Group({ title, children }: { title: string; children: ReactNode }) {
  return (
    <section className="switchboard__group" aria-label={title}>
      <h2>{title}</h2>
      {children}
    </section>
  );
}

interface SwitchProps {
  label: string;
  isOn: boolean;
  isDisabled?: boolean;
  onChange: (isOn: boolean) => void;
  /** A button between the label and the switch. */
  action?: ReactNode;
}

/**
 * The action stands outside the label, so a click on it doesn't turn the switch.
 */
export function Switch({ label, isOn, isDisabled, onChange, action }: SwitchProps) {
  const id = useId();
  return (
    <div className="switchboard__row">
      <label htmlFor={id}>{label}</label>
      {action}
      <input
        id={id}
        type="checkbox"
        role="switch"
        checked={isOn}
        aria-checked={isOn}
        disabled={isDisabled}
        onChange={(event) => onChange(event.target.checked)}
      />
    </div>
  );
}

interface ChoiceProps<T extends string> {
  label: string;
  value: T;
  /** Pairs of a value and its label, in the order in which they are listed. */
  options: readonly (readonly [T, string])[];
  onChange: (value: T) => void;
}

/**
 * The cast holds because each option's value is a T. Values must be unique, as they also serve as
 * React keys.
 */
export function Choice<T extends string>({ label, value, options, onChange }: ChoiceProps<T>) {
  const id = useId();
  return (
    <div className="switchboard__row">
      <label htmlFor={id}>{label}</label>
      <select id={id} value={value} onChange={(event) => onChange(event.target.value as T)}>
        {options.map(([option, name]) => (
          <option key={option} value={option}>
            {name}
          </option>
        ))}
      </select>
    </div>
  );
}
