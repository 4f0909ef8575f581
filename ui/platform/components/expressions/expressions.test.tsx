/*
 * Tests the expression popup in a browser page against a faked service, from picking in the
 * catalogue to applying, refusal and closing. The tests that need the popup open it through
 * ViewPopupService and work on it through shared locators, while the last one calls the
 * transformer alone. The switch isDown and the mock onApply decide how the service and the popup's
 * owner answer; beforeEach resets both.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { fakeService } from '../../core/http/fakeService';
import { leaveDialogs } from '../../core/unsavedChanges/leaveDialogs';
import { setUpPopupPage } from '../popups/fakePage';
import { ViewPopupService } from '../popups/ViewPopupService';
import { transformDateExpression } from './DateExpressionTransformer';
import { ExpressionPopupContainer } from './ExpressionPopupContainer';

setUpPopupPage();

/**
 * The exclamation mark makes the pasted text differ from the name, so the field shows which of the
 * two was inserted.
 */
const item = (group: string, name: string, params = '') => ({
  group,
  name,
  params,
  paste: `${name}!`,
  example: `As ${name}`,
  info: '',
});
const items = [
  item('Dates', 'AddDays', '(date)'),
  item('Valid Variables', 'Today', '(ignored)'),
  item('Dates', 'Start.Of'),
];

let isDown: boolean;
let requests: Request[];
const onApply = vi.fn();
/**
 * Locators look their element up when they are used, so they can be made before a popup is open.
 */
const dialog = page.getByRole('dialog', { name: 'Start date' });
const field = dialog.getByRole('textbox', { name: 'Expression' });
const apply = dialog.getByRole('button', { name: 'Apply' });

beforeEach(async () => {
  isDown = false;
  // Also drops answers queued with the Once methods that a failed test left behind.
  onApply.mockReset();
  await page.viewport(1000, 800);
  // The function reads isDown at each request, so a test can change the answer while the popup is
  // open.
  requests = fakeService(() =>
    isDown ? new Response('', { status: 500 }) : Response.json({ items }),
  );
});

let openings = 0;
function open(expParam?: string) {
  // Gives each test another type of expression, since the catalogue of a type stays cached.
  openings += 1;
  ViewPopupService.showPopup({
    baseId: 'expression',
    componentElement: (
      <ExpressionPopupContainer
        popupTitle="Start date"
        expressionType="ExpFrom"
        builderType={`BUILDER ${openings}`}
        expParam={expParam}
        onApply={onApply}
      />
    ),
  });
}

test('what is picked in the catalogue goes to the end of the expression', async () => {
  open('1 + ');
  await userEvent.click(dialog.getByRole('button', { name: 'Today' }));
  await expect.element(field).toHaveValue('1 + Today!');
  // The text of a section is its group label followed by the name, parameters and example of each
  // item, without spaces between. The variable's parameters are expected to be left out.
  const groups = [...document.querySelectorAll('[role=dialog] section')];
  expect(groups.map(({ textContent }) => textContent)).toEqual([
    'DatesAddDays(date)As AddDaysStart.OfAs Start.Of',
    'Valid VariablesTodayAs Today',
  ]);
  // The catalogue is requested by builderType, with the space encoded: BUILDER 1 becomes
  // BUILDER%201.
  expect(requests[0]?.url).toContain(`/ui/lookup/expressions?type=BUILDER%20${openings}`);

  await userEvent.fill(dialog.getByRole('searchbox'), 'rt.o');
  await expect.element(dialog.getByRole('button', { name: 'Today' })).not.toBeInTheDocument();
  await expect.element(dialog.getByRole('button', { name: 'Start.Of' })).toBeVisible();
});

test('an expression is refused in words, and can be tried again', async () => {
  open();
  await userEvent.click(apply);
  await expect.element(dialog.getByRole('status')).toHaveTextContent('Expression is required.');
  expect(onApply).not.toHaveBeenCalled();

  await userEvent.fill(field, 'Foo');
  // An answer with messages is a refusal although the promise resolves, so the popup stays open.
  onApply.mockResolvedValueOnce(transformDateExpression({ messages: [{ text: 'No Foo.' }] }));
  await userEvent.click(apply);
  await expect.element(dialog.getByText('Expression - No Foo.')).toBeVisible();
  onApply.mockRejectedValueOnce({ errors: [{ message: 'Out of order.' }] });
  await userEvent.click(apply);
  await expect.element(dialog.getByText('Expression - Out of order.')).toBeVisible();
  await expect.element(field).toHaveValue('Foo');

  onApply.mockResolvedValueOnce({ date: '2027-03-15' });
  await userEvent.click(apply);
  await expect.element(dialog).not.toBeInTheDocument();
  // The owner gets the expressionType, not the builderType that chose the catalogue.
  expect(onApply).toHaveBeenLastCalledWith('Foo', 'ExpFrom');
});

test('without the catalogue one writes all the same', async () => {
  isDown = true;
  open();
  await userEvent.fill(field, 'Today');
  // Has to change before the click, since the same function answers the second request.
  isDown = false;
  await userEvent.click(dialog.getByRole('button', { name: 'Try again' }));
  await expect.element(dialog.getByRole('button', { name: 'AddDays' })).toBeVisible();
  await expect.element(field).toHaveValue('Today');
});

test('changes aren’t lost without a question', async () => {
  // Answers the question with OK at once, so the popup closes and the questions can be counted.
  const ask = vi.spyOn(leaveDialogs, 'unsavedChanges').mockImplementation(({ onOk }) => onOk());
  open('Today');
  await expect.element(field).toBeVisible();
  await userEvent.keyboard('{Escape}');
  await expect.element(dialog).not.toBeInTheDocument();
  expect(ask).not.toHaveBeenCalled();
  open('Today');
  await userEvent.fill(field, 'Tomorrow');
  await userEvent.click(dialog.getByRole('button', { name: 'Cancel' }));
  await expect.element(dialog).not.toBeInTheDocument();
  expect(ask).toHaveBeenCalledOnce();
});

test('on phones the catalogue is a popup of its own, which marks what is picked', async () => {
  await page.viewport(360, 700);
  open('1 + ');
  await userEvent.click(dialog.getByRole('button', { name: 'Add from catalog' }));
  const catalogue = page.getByRole('dialog', { name: 'Add expression' });
  const add = catalogue.getByRole('button', { name: 'Apply' });
  await expect.element(add).toBeDisabled();
  // Picked first and then replaced by Today, so the field must end in one pasted text, not two.
  await userEvent.click(catalogue.getByRole('button', { name: 'AddDays' }));
  const today = catalogue.getByRole('button', { name: 'Today' });
  await userEvent.click(today);
  await expect.element(today).toHaveAttribute('aria-pressed', 'true');
  await userEvent.click(add);
  await expect.element(field).toHaveValue('1 + Today!');
});

test('an answer that says nothing is a refusal', () => {
  const messages = [
    { fieldLabel: 'Expression', key: 1, errorCode: 'This expression doesn’t give a date.' },
  ];
  // An answer with neither messages nor a result gets the default message, whether the list is
  // missing or empty.
  expect(transformDateExpression({})).toEqual({ messages });
  expect(transformDateExpression({ messages: [] })).toEqual({ messages });
  expect(transformDateExpression({ result: '2027-03-15' }).messages).toBeUndefined();
});
