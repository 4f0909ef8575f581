import { type ComponentType, useState } from 'react';
import { afterEach, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';

/** For tests: called with the values that an input reports, and with "submitted" by its form. */
export const onChange = vi.fn();
afterEach(() => void vi.clearAllMocks());

/** For tests: renders an input whose parent component stores the reported values, and another field. */
export async function renderInput<Props extends { value?: unknown }>(
  Input: ComponentType<Props>,
  { value: first = null, ...props }: Partial<Props>,
) {
  const AnyInput = Input as ComponentType<object>;
  function Owner() {
    const [value, setValue] = useState(first);
    const change = (next: typeof first, name?: string) => {
      onChange(next, name);
      setValue(next);
    };
    return (
      <form
        onSubmit={(event) => {
          event.preventDefault();
          onChange('submitted');
        }}
      >
        <AnyInput label="Rate" name="rate" {...props} value={value} onChange={change} />
        <input aria-label="Note" defaultValue=" 55 " />
        <button type="submit">Save</button>
      </form>
    );
  }
  const { container } = await render(<Owner />);
  const field = container.querySelector('[name="rate"]') as HTMLInputElement;
  return {
    field,
    /** Focuses the field with the caret at the given position, by default at the end. */
    enter(caret = field.value.length) {
      field.focus();
      field.setSelectionRange(caret, caret);
    },
    leave: () => userEvent.click(page.getByLabelText('Note')),
  };
}
