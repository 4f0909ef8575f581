import type { ReactNode } from 'react';

interface BaseInputMessagesProps {
  id: string;
  errors: readonly ReactNode[];
  warnings: readonly ReactNode[];
  underneathText?: ReactNode;
}

/** The lines below a field: what is wrong takes the place of the hint, so that nothing moves. */
export function BaseInputMessages({
  id,
  errors,
  warnings,
  underneathText,
}: BaseInputMessagesProps) {
  const hasMessages = errors.length > 0 || warnings.length > 0;
  return (
    <span className="c-form-control__footer" id={id}>
      {errors.map((error, index) => (
        <span key={`error-${index}`} className="c-form-control__underneath-text m-error">
          {error}
        </span>
      ))}
      {warnings.map((warning, index) => (
        <span key={`warning-${index}`} className="c-form-control__underneath-text m-warning">
          {warning}
        </span>
      ))}
      {!hasMessages && <span className="c-form-control__underneath-text">{underneathText}</span>}
    </span>
  );
}
