import './FieldInlineError.css';

/** What is wrong with a field, in words. The field names it by its id. */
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
