import { isValidElement, type ReactNode } from 'react';

/** The text of a label that may be an element; empty when there is no plain text in it. */
export function getLabelText(label: ReactNode): string {
  if (typeof label === 'string') return label;
  if (!isValidElement<{ label?: unknown; children?: ReactNode }>(label)) return '';
  const { label: text, children } = label.props;
  if (typeof text === 'string') return text;
  return typeof children === 'string' || typeof children === 'number' ? String(children) : '';
}
