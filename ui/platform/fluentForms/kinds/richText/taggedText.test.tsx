/*
 * Checks in a real browser how chosen tags get into the text of a field. Each test fakes the
 * service's list, renders a field with `renderField`, picks names with `choose`, and then looks at
 * the text or at the values reported by `onChange`. The fake must be set before the field is
 * rendered, so that no request goes out without it.
 */
import { User } from '@tovu/runtime';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { setUpPopupPage } from '../../../components/popups/fakePage';
import { whenWritable } from '../../../components/textEditor/whenWritable';
import { fakeService } from '../../../core/http/fakeService';
import { FieldModel } from '../../../forms/FieldModel';
import type { UiType } from '../../../forms/UiType';
import { FieldOfKind } from '../../view/FieldOfKind';

setUpPopupPage();

/**
 * Keeps the field's model in the state of a small host, so that a change comes back to the field
 * as its new value. The returned spy gets just the value of each change, not the model.
 */
async function renderField(uiType: UiType, value: string, isEditable = true) {
  User.set({ company: { id: 42 } });
  const model = new FieldModel(FieldModel.getEmptyModel(uiType, { eventId: 7 }));
  const first = model.setLabel('Text').setValue(value).setIsEditable(isEditable).toPlainObject();
  const onChange = vi.fn();
  function Host() {
    const [fieldModel, setFieldModel] = useState(first);
    return (
      <FieldOfKind
        fieldModel={fieldModel}
        onChangeFieldModel={(next) => {
          onChange(next.value);
          setFieldModel(next);
        }}
      />
    );
  }
  await render(<Host />);
  return onChange;
}

/**
 * Selects all names before a single "Apply", so they arrive in one insertion.
 */
async function choose(...names: string[]) {
  await page.getByRole('button', { name: 'Add tags' }).click();
  for (const name of names) await page.getByRole('checkbox', { name }).click();
  await page.getByRole('button', { name: 'Apply' }).click();
}

test('tags land side by side at the caret', async () => {
  fakeService(() => Response.json({ items: [{ name: 'FIRST' }, { name: 'A,B' }] }));
  const onChange = await renderField('text-area-with-tags', 'Hello !');
  const area = page.getByRole('textbox', { name: 'Text' });
  await userEvent.click(area);
  // Position 6 lies between "Hello " and "!", so the tags must land before the exclamation mark
  // and not at the end.
  (area.element() as HTMLTextAreaElement).setSelectionRange(6, 6);
  await choose('FIRST', 'A,B');
  // The comma of "A,B" is gone from the tag: `{AB}`.
  await expect.element(area).toHaveValue('Hello {FIRST}{AB}!');
  // Two tags make one change, since they are inserted as one text.
  expect(onChange).toHaveBeenCalledTimes(1);
});

// The list still opens and "Apply" still works here; only the insertion is held back.
test('a text that is only read takes no tags', async () => {
  fakeService(() => Response.json({ items: [{ name: 'FIRST' }] }));
  const onChange = await renderField('text-area-with-tags', 'Hello', false);
  await choose('FIRST');
  expect(onChange).not.toHaveBeenCalled();
});

test('placeholders stand in bold in an offer letter, and none of them is markup', async () => {
  const ids = ['NAME', 'PAY<img>'];
  fakeService(() => Response.json(ids.map((id) => ({ id, type: 'Applicant' }))));
  const onChange = await renderField('offer-letter-editor-with-placeholders', '');
  // An insertion through the editor's ref does nothing while the ref is empty, so the test waits
  // before it chooses.
  await whenWritable();
  await choose('NAME', 'PAY<img>');
  await vi.waitFor(() =>
    expect(onChange).toHaveBeenLastCalledWith(
      expect.stringContaining('<strong>{NAME}{PAY&lt;img&gt;}</strong>'),
    ),
  );
});
