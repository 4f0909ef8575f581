import './FieldInlineError.css';

/** The errors of a field. The field refers to them with `aria-describedby`. */
export const FieldInlineError = ({ id, errors }: { id: string; errors: readonly string[] }) =>
  errors.length > 0 && (
    <div id={id} className="c-column-settings-field-inline-error">
      {errors.map((error) => (
        <p key={error} className="c-column-settings-field-inline-error__message">
          {error}
        </p>
      ))}
    </div>
  );
