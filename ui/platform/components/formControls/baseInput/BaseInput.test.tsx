/*
 * Tests the base field in a real browser, so that sizes, focus and accessible names are those a
 * user gets. Most tests render `Input`, a wrapper with the required props filled in, then rerender
 * it with other props and check what changed. The last two need no rendering: they call the icon
 * builders and the merging of icon settings directly.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { ContextInfoWithTooltip } from '../../popovers/tooltips/ContextInfoWithTooltip';
import { DarkBackgroundThemingComp } from '../../theming/themeSurfaces';
import { BaseInput } from './BaseInput';
import type { BaseInputProps } from './BaseInputProps';
import { InputWidthContext } from './inputWidthContext';

const { Context, IconsConfigBuilder, SimpleIconBuilder, CustomIconBuilder } = BaseInput;
const { ButtonIconBuilder, mergeIconsConfig } = BaseInput;

/**
 * Props given by a test come last, so they override the defaults, `base` included.
 */
const Input = (props: Partial<BaseInputProps>) => (
  <BaseInput componentName="Test" base="INPUT_TEXT" onChange={() => {}} {...props} />
);
const find = (container: Element, selector: string) => container.querySelector(selector);

test('a select shows the text of its value, and as a text when it is read-only', async () => {
  const select = { base: 'SELECT', value: 'b', valueText: 'Bram', placeHolder: 'Nobody' } as const;
  const options = <option value="b">Bram</option>;
  const screen = await render(<Input {...select}>{options}</Input>);
  await expect.element(page.getByRole('combobox')).toHaveValue('b');
  // A function, because the text has to be read again after each rerender.
  const getText = () => find(screen.container, '.c-form-control__value')?.textContent;
  expect(getText()).toBe('Bram');
  // An empty `valueText` counts as no choice, so the placeholder appears although `value` is still
  // set.
  await screen.rerender(<Input {...select} valueText="" />);
  expect(getText()).toBe('Nobody');
  // Read-only, the select turns into a text input, which shows `value` and not `valueText`; hence
  // the name is passed as the value here.
  await screen.rerender(<Input {...select} value="Bram" isReadOnly />);
  await expect.element(page.getByRole('textbox')).toHaveValue('Bram');
});

test('a password is nowhere in the text of the page', async () => {
  const { container } = await render(<Input base="INPUT_PASSWORD" value="hunter2" />);
  // The value of an input isn't part of `textContent`, so the seven dots, one for each character
  // of the value, are all the text there is.
  expect(container.textContent).toBe('•••••••');
});

test('an unknown kind of field is refused', async () => {
  // Keeps the logging of the expected failure out of the test's output.
  const error = vi.spyOn(console, 'error').mockReturnValue();
  // The cast gets a kind that the types forbid as far as the check at run time.
  const base = 'DATE' as 'SELECT';
  await expect(render(<Input base={base} />)).rejects.toThrow('BaseInput: unknown input base');
  error.mockRestore();
});

test('a field is named by its label, which rows can leave to the first of them', async () => {
  const labelProps = { label: 'Cost center' };
  const screen = await render(<Input labelProps={labelProps} isRequired />);
  await userEvent.click(page.getByText('Cost center'));
  await expect.element(page.getByRole('textbox', { name: 'Cost center' })).toHaveFocus();
  await screen.rerender(
    <Context.LabelHidden>
      <Input labelProps={{ ...labelProps, isDisplayLabel: true }} />
    </Context.LabelHidden>,
  );
  // `LabelHidden` wins even over `isDisplayLabel: true`: no label text is rendered, and the field
  // keeps its name only through its `aria-label`.
  expect(screen.container.textContent).toBe('');
  await expect.element(page.getByRole('textbox', { name: 'Cost center' })).toBeVisible();
});

test('a long label beside a field leaves it half of the room', async () => {
  const labelProps = { label: 'Number of the social insurance of a parent', isLeftLabel: true };
  const { container } = await render(<Input labelProps={labelProps} />, {
    wrapper: ({ children }) => <div style={{ width: 300 }}>{children}</div>,
  });
  // Half of the 300 px would be 150; the limit of 130 allows for the gap between label and field.
  const box = find(container, '.c-form-control__field') as HTMLElement;
  expect(box.offsetWidth).toBeGreaterThan(130);
});

test('a field beside a help icon fills the room, and the icon stands at its middle', async () => {
  const errorsInline = { isVisible: true, errors: ['Not a time'] };
  const { container } = await render(
    <div style={{ width: 300 }}>
      <ContextInfoWithTooltip text="In hours" styleModifications={{ hasLabel: true }}>
        <Input labelProps={{ label: 'Break' }} errorsConfig={{ errorsInline }} />
      </ContextInfoWithTooltip>
    </div>,
  );
  // Measures the box and not the whole control, which is taller because of the label above and the
  // error below. An icon centered on the whole control would miss the middle of the box.
  const [field, icon] = ['.c-form-control__field', '.context-info__tooltip'].map((selector) =>
    find(container, selector)?.getBoundingClientRect(),
  ) as [DOMRect, DOMRect];
  // Leaves less than 10 of the 300 px for the gap between the two.
  expect(field.width + icon.width).toBeGreaterThan(290);
  // With a precision of 0 digits, the middles may differ by less than half a pixel.
  expect(icon.top + icon.height / 2).toBeCloseTo(field.top + field.height / 2, 0);
});

test('what is wrong takes the place of the hint and describes the field', async () => {
  const screen = await render(<Input underneathText="HH:MM" />);
  const field = page.getByRole('textbox');
  await expect.element(field).toHaveAccessibleDescription('HH:MM');
  const errorsInline = { isVisible: true, errors: ['Not a time'] };
  await screen.rerender(<Input underneathText="HH:MM" errorsConfig={{ errorsInline }} />);
  await expect.element(field).toHaveAccessibleDescription('Not a time');
  // Also shows that the hint is gone, not just left out of the description.
  expect(screen.container.textContent).toBe('Not a time');

  // `errorsComponent` puts the error into the tooltip of an icon instead of a line below the
  // field. The text is in the document at once, but the dialog is checked only after the click on
  // the icon.
  const inTooltip = { isVisible: true, errors: ['Taken by Bram'] };
  await screen.rerender(<Input errorsConfig={{ errorsComponent: inTooltip }} />);
  await expect.element(page.getByText('Taken by Bram')).toBeInTheDocument();
  await userEvent.click(page.elementLocator(find(screen.container, '.m-error i') as Element));
  await expect.element(page.getByRole('dialog', { name: 'Taken by Bram' })).toBeVisible();

  // Without messages there is nothing for a tooltip to say, yet the field is still wrong: the icon
  // stays and only the tooltip goes.
  const errorsComponent = { isVisible: true, errors: [] };
  await screen.rerender(<Input errorsConfig={{ errorsComponent }} />);
  expect(find(screen.container, '.c-form-control__item.m-error .c-tooltip')).toBeNull();
  expect(find(screen.container, '.c-form-control__item.m-error i')).not.toBeNull();
});

test('the width is the own one, then that of the surroundings, then all there is', async () => {
  // The spy silences the log and also records the message that the last check looks for.
  const error = vi.spyOn(console, 'error').mockReturnValue();
  const screen = await render(
    <>
      <Input widthSettings="DEFAULT_WIDTH" />
      <InputWidthContext value={[{ SELECT: 'DEFAULT_WIDTH' }, 'BYCONTENT_SMALL_LIMIT_BYCONTAINER']}>
        <Input />
        <Input base="SELECT" />
        <Input widthSettings="FULL_WIDTH" />
      </InputWidthContext>
      <InputWidthContext value={'WIDE' as 'FULL_WIDTH'}>
        <Input />
      </InputWidthContext>
    </>,
  );
  const boxes = [...screen.container.querySelectorAll('.c-form-control__field')];
  // In order of rendering: the own default width, which has no class; the list's last entry for a
  // text input; the list's `SELECT` entry; the own full width, which beats the list; and full
  // width again as the fallback for the invalid `WIDE`.
  expect(boxes.map(({ classList }) => [...classList].find((name) => /width/.test(name)))).toEqual([
    undefined,
    'm-small-limit-width',
    undefined,
    'm-full-width',
    'm-full-width',
  ]);
  expect(error).toHaveBeenCalledWith('Invalid width setting: WIDE');
  error.mockRestore();
});

test('icons act for themselves, and know when they are out of place', async () => {
  const [onClick, onFieldClick] = [vi.fn(), vi.fn()];
  const button = new ButtonIconBuilder().setId('open').setIconName('icon-calendar');
  const icons = [
    button.setAriaLabel('Open calendar').setOnClick(onClick).build(),
    new SimpleIconBuilder()
      .setId('hidden')
      .setIconName('icon-eye')
      .setCanRender(() => false)
      .build(),
  ];
  const iconsConfig = new IconsConfigBuilder()
    .setRight()
    .setIcons(...icons)
    .build();
  // Builds the same tree for both modes, so that the rerender below changes nothing but
  // `isReadOnly`.
  const mount = (isReadOnly: boolean) => (
    // biome-ignore lint/a11y/useKeyWithClickEvents: only counts the clicks that bubble.
    // biome-ignore lint/a11y/noStaticElementInteractions: only counts the clicks that bubble.
    <div onClick={onFieldClick}>
      <Input iconsConfig={iconsConfig} isReadOnly={isReadOnly} />
    </div>
  );
  const screen = await render(mount(false), { wrapper: DarkBackgroundThemingComp });
  const calendar = page.getByRole('button', { name: 'Open calendar' });
  await userEvent.click(calendar);
  // The icon's own handler ran once and the click didn't bubble to the surrounding element.
  expect([onClick, onFieldClick].map(({ mock }) => mock.calls.length)).toEqual([1, 0]);
  // The field is white on dark backgrounds, too, so its icons are dark.
  await expect.element(calendar).not.toHaveClass('m-cm-dark');
  // `setCanRender` returned false, so the icon was built and passed in but not rendered.
  expect(find(screen.container, '.icon-eye')).toBeNull();
  await screen.rerender(mount(true));
  // `elements()` looks just once and gives an empty list when nothing matches, so a button that is
  // gone doesn't fail the lookup.
  expect(calendar.elements()).toEqual([]);
});

test("an input's own icons stand at its outer edges", () => {
  const [a, b, c] = ['a', 'b', 'c'].map((id) =>
    new CustomIconBuilder().setId(id).setComponent('i').setSpace(null).build(),
  );
  const custom = { icons: [c] };
  const own = { icons: [a, b] };
  const merge = mergeIconsConfig as (configs: object) => unknown;
  // On the right, the outer edge is the end of the list, so the custom `c` comes before the
  // input's own `a` and `b`. On the left the outer edge is the start, so `c` comes after them in
  // the next check.
  expect(
    merge({ customConfig: { right: custom }, componentConfig: { left: own, right: own } }),
  ).toEqual({ left: { icons: [a, b] }, right: { icons: [c, a, b] } });
  expect(merge({ customConfig: { left: custom }, componentConfig: { left: own } })).toEqual({
    left: { icons: [a, b, c] },
  });
  // Without icons on either side the result is null, not an empty object.
  expect(merge({ customConfig: {}, componentConfig: null })).toBeNull();
  // `setSpace(null)` leaves the property out of the built icon altogether.
  expect(a).not.toHaveProperty('space');
});

test('a wrongly built icon fails where it is written', () => {
  // Building is wrapped in a function because `toThrow` has to make the call itself to catch the
  // error.
  const button = () => new ButtonIconBuilder().setId('a').build();
  expect(button).toThrow('Base input icon ,type BUTTON : no iconName property specified');
  const simple = () => new SimpleIconBuilder().setIconName('icon-eye').build();
  expect(simple).toThrow('Base input icon : no id property specified');
  // A custom icon may take the type `BUTTON` without an icon name, which the button builder above
  // insists on.
  const custom = new CustomIconBuilder().setId('a').setType('BUTTON').setComponent('i');
  expect(custom.build()).toMatchObject({ type: 'BUTTON', isInsideFormControl: true });
});
