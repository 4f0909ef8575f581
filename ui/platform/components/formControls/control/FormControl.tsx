import {
  type FormEvent,
  type KeyboardEvent,
  type ReactNode,
  type Ref,
  useContext,
  useImperativeHandle,
  useLayoutEffect,
  useMemo,
  useState,
} from 'react';
import { classNames } from '../../../core/dom/domUtils';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { DirtyScopeContext } from '../../../core/unsavedChanges/DirtyScopeContext';
import type { DirtyStatePlugin } from '../../../core/unsavedChanges/DirtyStatePlugin';
import type { FormError } from '../../messages/FormError';
import { FormControlContext } from './FormControlContext';
import { FormControlModel } from './FormControlModel';
import './FormControl.css';

export interface FormControlHandle {
  /** Validates all fields again, and calls the callback with the result. */
  validate(callback?: (result: { valid: boolean; errors: FormError[] }) => void): Promise<void>;
  /** Focuses the first field, or the first invalid one. */
  focus(isOnlyInvalid?: boolean): void;
  /** Marks all fields as unchanged, for example after the form was saved. */
  markAsClean(): Promise<void>;
}

export interface FormControlProps {
  name?: string;
  className?: string;
  /** Whether the fields show their errors. The parent component sets it when the user tries to submit. */
  displayErrors?: boolean;
  /** Called when the user presses Enter in a field. The library's buttons don't submit. */
  onSubmit?: () => void;
  /** Called when one of the arguments has changed. `errors` is missing after `markAsClean`. */
  onChange?: (valid: boolean, dirty: boolean, errors?: FormError[]) => void;
  /** Manages the state of unsaved changes. By default, the form has its own plugin. */
  dirtyStatePlugin?: DirtyStatePlugin;
  children?: ReactNode;
  ref?: Ref<FormControlHandle>;
}

/** A form that tracks whether its fields are valid and changed. */
export function FormControl({
  name,
  className = '',
  displayErrors = false,
  onSubmit,
  onChange,
  dirtyStatePlugin,
  children,
  ref,
}: FormControlProps) {
  const [isValid, setIsValid] = useState(true);
  const [isDirty, setIsDirty] = useState(false);
  const handleChange = useEvent((valid: boolean, dirty: boolean, errors?: FormError[]) => {
    setIsValid(valid);
    if (errors) onChange?.(valid, dirty, errors);
    else onChange?.(valid, dirty);
  });
  const [form] = useState(
    () => new FormControlModel({ onChange: handleChange, onDirtyChange: setIsDirty }),
  );

  // This cleanup has to run before that of `connect`, which checks whether the form has unmounted.
  useLayoutEffect(() => () => form.unmount(), [form]);
  const scope = useContext(DirtyScopeContext);
  useLayoutEffect(() => form.connect(scope, dirtyStatePlugin), [form, scope, dirtyStatePlugin]);
  useLayoutEffect(() => form.queueUpdate());

  useImperativeHandle(ref, () => ({
    validate: (callback) => form.validate(callback),
    focus: (isOnlyInvalid) => form.focus(isOnlyInvalid),
    markAsClean: () => form.markAsClean(),
  }));

  const context = useMemo(
    () => ({
      onChange: form.queueUpdate,
      onMount: form.add,
      onUnmount: form.remove,
      displayErrors,
    }),
    [form, displayErrors],
  );

  const handleSubmit = (event: FormEvent<HTMLFormElement>) => {
    event.preventDefault();
    // Ignores submits of forms in popups that this form has opened, since they bubble up, too.
    if (event.target === event.currentTarget) onSubmit?.();
  };

  return (
    <FormControlContext value={context}>
      <form
        name={name}
        noValidate
        onSubmit={handleSubmit}
        onKeyDown={keepFromSubmitting}
        className={classNames(
          'component-form',
          className,
          displayErrors && (isValid ? 'valid' : 'invalid'),
          isDirty ? 'dirty' : 'pristine',
        )}
      >
        {children}
        {/* Browsers click this button when the user presses Enter in a field. Other buttons don't submit. */}
        {onSubmit && <button type="submit" className="component-form__enter" />}
      </form>
    </FormControlContext>
  );
}

/** Checkboxes and radio buttons in a table select its rows, so Enter must not submit the form. */
function keepFromSubmitting(event: KeyboardEvent) {
  const { key, target } = event;
  const isTick = (target as Element).matches('input:is([type=checkbox], [type=radio])');
  if (key === 'Enter' && isTick && (target as Element).closest(TABLES)) event.preventDefault();
}
const TABLES = 'table, [role=table], [role=grid], [role=treegrid]';
FormControl.displayName = 'FormControl';
