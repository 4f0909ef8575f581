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
  /** Validates all fields again, and then tells the outcome. */
  validate(callback?: (result: { valid: boolean; errors: FormError[] }) => void): Promise<void>;
  /** Focuses the first field, or the first invalid one. */
  focus(isOnlyInvalid?: boolean): void;
  /** For an owner that has saved the form. */
  markAsClean(): Promise<void>;
}

export interface FormControlProps {
  name?: string;
  className?: string;
  /** Lets the fields show their errors; owners turn it on when the user tries to submit. */
  displayErrors?: boolean;
  /** Called when Enter is pressed in a field; the library's buttons call their owner themselves. */
  onSubmit?: () => void;
  /** Called when one of the three has changed; without a list after the form was marked as clean. */
  onChange?: (valid: boolean, dirty: boolean, errors?: FormError[]) => void;
  /** The owner's own word on unsaved changes; without one the form has its own. */
  dirtyStatePlugin?: DirtyStatePlugin;
  children?: ReactNode;
  ref?: Ref<FormControlHandle>;
}

/** A form that knows of the fields in it whether they are valid and changed. */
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

  // Fields mount before their form. The first of these is also the first to end.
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
    // The form of a popup that was opened from here is none of ours.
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
        {/* Browsers press it when Enter is pressed in a field. The library's buttons don't submit. */}
        {onSubmit && <button type="submit" className="component-form__enter" />}
      </form>
    </FormControlContext>
  );
}

/** What is ticked in a table are its rows, and no entries of the form around it. */
function keepFromSubmitting(event: KeyboardEvent) {
  const { key, target } = event;
  const isTick = (target as Element).matches('input:is([type=checkbox], [type=radio])');
  if (key === 'Enter' && isTick && (target as Element).closest(TABLES)) event.preventDefault();
}
const TABLES = 'table, [role=table], [role=grid], [role=treegrid]';
FormControl.displayName = 'FormControl';
