/*
 * Turns the description of one setting into a matching input and turns the user's input back into
 * parameter texts. The switch picks a view by the field's kind, and each view reads the current
 * texts from the settings and reports an edit through the change callback. No view keeps a copy of
 * a value, so what is shown follows the parent's settings. An edit names only the parameters that
 * it touches, and one input can write two of them, such as an id with its name.
 */
import { localize } from '@tovu/i18n';
import { type ReactNode, useMemo, useState } from 'react';
import { IconButton } from '../../../components/buttons/IconButton';
import { CostCenterSelect } from '../../../components/costCenters/CostCenterSelect';
import { TextInput } from '../../../components/formControls/inputs/TextInput';
import { NumInput } from '../../../components/formControls/numbers/NumInput';
import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import { CheckBox } from '../../../components/selection/CheckBox';
import { RadioButtonGroup } from '../../../components/selection/RadioButtonGroup';
import { SelectUnified } from '../../../components/selection/SelectUnified';
import { toPlainText } from '../../../core/numbers/numberUtils';
import { CostCenterProvider } from '../../../services/costCenters/CostCenterProvider';
import { ReorderableCustomItems } from '../../selectors/entities/ReorderableCustomItems';
import { readNumber, readText, writeFlag } from '../../selectors/parameterValues';
import { NamedListLookup } from './NamedListLookup';
import { PayStatementExpressionContainer } from './PayStatementExpressionContainer';
import type { FieldOf, Settings, SettingsField, SettingsParameters } from './settingsFields';
import {
  isNumberOn,
  isSet,
  ORDER_SEPARATOR,
  orderOptions,
  readSetting,
  splitIds,
  toggleIdInList,
} from './settingsValues';
import './texts';

/** Changes a report's additional settings, such as its font size. A function takes the latest values. */
export type ChangeSettings = (
  edit: SettingsParameters | ((newest: SettingsParameters) => SettingsParameters),
) => void;

/**
 * The kind ties a view to the one field type that it can render. Only the checkbox of a flag reads
 * isBesideField, to match the height of the field next to it.
 */
interface ViewProps<Kind extends SettingsField['kind']> {
  field: FieldOf<Kind>;
  settings: Settings;
  change: ChangeSettings;
  isBesideField?: boolean;
}

/** Renders the field for one of a report's additional settings. All values are stored as texts. */
export function SettingsFieldView({ field, ...props }: ViewProps<SettingsField['kind']>) {
  // Checking the kind narrows the field's type, which is why the field is passed separately from
  // the other props. A new kind needs a case here, or nothing is rendered for it.
  switch (field.kind) {
    case 'flag':
      return <Flag {...props} field={field} />;
    case 'choice':
      return field.isRadios ? (
        <Radios {...props} field={field} />
      ) : (
        <Choice {...props} field={field} />
      );
    case 'ids':
      return <Ids {...props} field={field} />;
    case 'order':
      return <Order {...props} field={field} />;
    case 'list':
      return <List {...props} field={field} />;
    case 'number':
      return <WholeNumber {...props} field={field} />;
    case 'text':
      return <WrittenText {...props} field={field} />;
    case 'costCenter':
      return <CostCenterChoice {...props} field={field} />;
  }
}

/**
 * Normally only the text '1' ticks the box. With isAnyNumber, the stored value can be another
 * number, and isNumberOn decides. Either way a click writes a plain flag, which replaces such a
 * number.
 */
const Flag = ({ field, settings, change, isBesideField }: ViewProps<'flag'>) => (
  <CheckBox
    label={field.label}
    ariaLabel={field.ariaLabel}
    modifiers={isBesideField ? 'm-field-height' : ''}
    checked={
      field.isAnyNumber ? isNumberOn(settings, field.key) : readSetting(settings, field.key) === '1'
    }
    onChange={(isTicked) => change({ [field.key]: writeFlag(isTicked) })}
  />
);

/**
 * Some choices make another parameter meaningless, which is then emptied in the same edit, so that
 * the two never reach the parent separately. With key 'a', emptiedKey 'b' and value '2', the edit
 * is { a: '2', b: '' }.
 */
const choose = ({ key, emptiedKey }: FieldOf<'choice'>, value: string) => ({
  [key]: value,
  ...(emptiedKey && { [emptiedKey]: '' }),
});

function Choice({ field, settings, change }: ViewProps<'choice'>) {
  const { options, fallback, hasNone } = field;
  const value = readSetting(settings, field.key);
  // If no option matches the fallback, the first option's label is shown. It is undefined for an
  // empty list of options.
  const shown = options.find((option) => option.value === fallback) ?? options[0];
  // Without a stored value, the field shows the default option's label, but stores nothing.
  const isOnlyShown = !value && !hasNone && !options.some((option) => option.value === '');
  // With the options '1' and '2', the fallback '2' and nothing stored, the select gets an empty
  // value that is labelled like option '2'. The empty entry must be allowed for this, but is
  // hidden from the list, so the user can't choose it. With hasNone it is a real choice, and has
  // no label.
  return (
    <SelectUnified
      label={field.label}
      ariaLabel={field.ariaLabel}
      isRequired={field.isRequired}
      options={options}
      value={value}
      allowEmpty={hasNone || isOnlyShown}
      hideEmpty={isOnlyShown}
      emptyLabel={isOnlyShown ? shown?.label : ''}
      onChange={(chosen) => change(choose(field, chosen))}
    />
  );
}

/**
 * Unlike the select, the radio buttons don't hint at a default: without a stored value, none is
 * selected unless an option has an empty value.
 */
const Radios = ({ field, settings, change }: ViewProps<'choice'>) => (
  <Group label={field.label}>
    <RadioButtonGroup
      name={field.key}
      value={readSetting(settings, field.key)}
      onChange={(value) => change(choose(field, String(value)))}
    >
      {field.options.map(({ value, label }) => (
        <RadioButtonGroup.RadioButton key={value} value={value} label={label} />
      ))}
    </RadioButtonGroup>
  </Group>
);

/** Several inputs of one setting. Its label is only for screen readers: the section's title is visible. */
const Group = ({ label, children }: { label: string; children: ReactNode }) => (
  <fieldset className="c-special-settings__group" aria-label={label}>
    {children}
  </fieldset>
);

/** The checkbox for one option of a setting that stores the ids of all its selected options. */
function IdBox({
  option: { value, label },
  idsKey,
  separator,
  settings,
  change,
}: {
  option: FieldOf<'ids'>['options'][number];
  /**
   * The parameter to edit is passed by name, because an ordered setting keeps its ticked ids apart
   * from its sequence.
   */
  idsKey: string;
  separator: string;
} & Pick<ViewProps<'ids'>, 'settings' | 'change'>) {
  // All boxes of a setting share one text, so the edit is a function of the newest parameters. If
  // it used the rendered settings, two quick ticks would both start from the same old text and the
  // second would undo the first.
  return (
    <CheckBox
      label={label}
      checked={splitIds(readSetting(settings, idsKey), separator).includes(value)}
      onChange={(isTicked) =>
        change((newest) => ({
          [idsKey]: toggleIdInList(readText(newest[idsKey]), value, isTicked, separator),
        }))
      }
    />
  );
}

/**
 * The separator comes from the field, and reading and writing must use the same one, or the ids in
 * the stored text would not be recognized.
 */
const Ids = ({ field, settings, change }: ViewProps<'ids'>) => (
  <Group label={field.label}>
    {field.options.map((option) => (
      <IdBox
        key={option.value}
        option={option}
        settings={settings}
        change={change}
        idsKey={field.key}
        separator={field.separator}
      />
    ))}
  </Group>
);

/**
 * Uses two parameters: one for the sequence of the options and one for those that are ticked.
 * Moving an option doesn't change the ticks, and ticking doesn't change the sequence.
 */
function Order({ field, settings, change }: ViewProps<'order'>) {
  const order = readSetting(settings, field.key);
  // The list needs items with an id, so each option is wrapped with its value as the id. The array
  // stays the same until the options or the stored order change, so a tick alone doesn't rebuild
  // it.
  const items = useMemo(
    () => orderOptions(field.options, order).map((option) => ({ id: option.value, option })),
    [field.options, order],
  );
  // A move stores the ids of all items, ticked or not, in their new order. Moving B above A stores
  // B, the separator and A.
  return (
    <Group label={field.label}>
      <ReorderableCustomItems
        items={items}
        itemRender={({ option }, buttons) => (
          <div className="c-special-settings__moved">
            {buttons}
            <IdBox
              option={option}
              settings={settings}
              change={change}
              idsKey={field.tickedKey}
              separator={ORDER_SEPARATOR}
            />
          </div>
        )}
        onReorder={(moved) =>
          change({ [field.key]: moved.map(({ id }) => id).join(ORDER_SEPARATOR) })
        }
      />
    </Group>
  );
}

/**
 * Stores the id of the chosen list. Clearing the lookup gives an empty text, which is stored like
 * any other value.
 */
const List = ({ field, settings, change }: ViewProps<'list'>) => (
  <NamedListLookup
    name={field.key}
    label={field.label}
    ariaLabel={field.ariaLabel}
    lists={field.lists}
    value={readSetting(settings, field.key)}
    onChange={(id) => change({ [field.key]: id })}
  />
);

/**
 * A missing or unreadable number is shown as 0, which isn't stored until the user edits the field.
 * Emptying the input stores '0', not an empty text.
 */
const WholeNumber = ({ field, settings, change }: ViewProps<'number'>) => (
  <div className="c-special-settings__number">
    <NumInput
      fraction={0}
      min={0}
      ariaLabel={field.label}
      value={readNumber(settings.parameters[field.key]) ?? 0}
      onChange={(value) => change({ [field.key]: toPlainText(value ?? 0) })}
    />
    <span>{field.label}</span>
  </div>
);

/**
 * The input only displays the text. It is changed in a popup, whose apply handler is the one place
 * that calls change.
 */
function WrittenText({ field, settings, change }: ViewProps<'text'>) {
  const text = readSetting(settings, field.key);
  const title = localize('reports.manageHeaders');
  // The popup gets the text as it is at the click. The parameter's name goes in as expressionType
  // and comes back as key, so the written text lands in the same parameter.
  const edit = () =>
    ViewPopupService.showPopup({
      id: 'ACCOUNT_CC_EXPRESSION',
      componentElement: (
        <PayStatementExpressionContainer
          popupTitle={localize('reports.manageTableHeaders')}
          expressionType={field.key}
          expParam={text}
          onApply={(written, key) => change({ [key]: written })}
        />
      ),
    });
  // Several such fields can stand in one form with the same button title, so the field's label is
  // added for screen readers.
  return (
    <div className="c-special-settings__text">
      <TextInput label={field.label} value={text} isReadOnly />
      <IconButton
        iconName="icon-edit"
        title={title}
        ariaLabel={`${title}, ${field.label}`}
        onClick={edit}
      />
    </div>
  );
}

function CostCenterChoice({ field, settings, change }: ViewProps<'costCenter'>) {
  // The initializer runs once, so the provider stays the same across renders. A different
  // field.index has no effect until the component is mounted again.
  const [provider] = useState(() => new CostCenterProvider({ costCenterIndex: field.index }));
  // The id decides whether anything is selected. A stored name without a set id isn't shown.
  const value = isSet(settings, field.key)
    ? {
        id: readSetting(settings, field.key),
        display_name: readSetting(settings, field.nameKey),
      }
    : null;
  // Choosing a cost center with id 42 stores '42' and its name in one edit, so that the two match.
  // Clearing writes only '0' as the id and leaves the stored name untouched.
  return (
    <CostCenterSelect
      name={field.key}
      label={field.label}
      value={value}
      costCenterProvider={provider}
      onChange={(chosen) =>
        change(
          chosen?.id
            ? { [field.key]: String(chosen.id), [field.nameKey]: chosen.display_name ?? '' }
            : { [field.key]: '0' },
        )
      }
    />
  );
}
