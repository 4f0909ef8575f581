/*
 * Describes how each kind of option selector appears outside its editor: which editor opens, how
 * many selections count, which words its pill shows and what a reset stores. The functions are
 * pure readers of the options and parameters they are given, and return new parameters instead of
 * changing the old ones. Defaults are worked out here just as in the editors, so that a pill names
 * the choice its editor shows.
 */
import { localize } from '@tovu/i18n';
import { capitalize } from '../../../../core/text/stringUtils';
import { GEOGRAPHICAL_CONSTANTS } from '../../../model/selectors/geographicalConstants';
import { getParameters } from '../../getters';
import { readFlag, readRecords, readText } from '../../parameterValues';
import { choicePill, flagsPill } from '../../pills/pillShapes';
import type { PillRow, PillSource, SelectorRows } from '../../SelectorRow';
import { isToggleItemType, listTicked, readCheckedItems, setAllItems } from './checkedOptions';
import { readVerticals } from './verticals';
import './texts';

const { ALL_VALUE } = GEOGRAPHICAL_CONSTANTS;
/**
 * The counter treats this color like an empty one, as no selection.
 */
const NO_COLOR = '#000000';

/** Text keys of the attestation checkboxes, by the parameter that stores each of them. */
export const ATTESTATION_FLAGS = {
  CustomPunch: 'time.customPunch',
  EndOfShift: 'time.endOfShift',
  PunchIn: 'time.punchIn',
  PunchOut: 'time.punchOut',
  AttestationOnly: 'time.attestationOnly',
};

/** The selected options. If the only option is a switch, the pill contains the switch, too. */
const checkedOptionsPill: PillRow = {
  // A lone switch is always named, as the pill shows its state separately. Otherwise one tick
  // gives the label of its item, several give a count, and none gives no words. With
  // ShowOnlySubtotals, ShowDetails and Gone stored as "1", the text is "Additional options: 3".
  getWords({ options, parameters }) {
    const items = readCheckedItems(options);
    const ticked = listTicked(parameters);
    const [only] = items;
    const isSwitch = items.length === 1 && isToggleItemType(only?.type);
    if (!isSwitch && ticked.length > 1) {
      return { value: localize('reports.additionalOptionsN', [ticked.length]) };
    }
    // Parameter names are texts, while an id may be a number, so the id is converted before the
    // comparison.
    const item = isSwitch ? only : items.find(({ id }) => String(id) === ticked[0]);
    return item?.label ? { value: item.label } : undefined;
  },
  // The condition must match `isSwitch` in `getWords`; otherwise a pill could get a switch without
  // its label, or the reverse.
  getToggle({ options, parameters }) {
    const items = readCheckedItems(options);
    if (items.length !== 1 || !isToggleItemType(items[0]?.type)) return undefined;
    return {
      isOn: listTicked(parameters).length > 0,
      turn: (isOn) => setAllItems(items, parameters, isOn),
    };
  },
  // Writes "off" for the offered items and leaves other parameters as they are.
  getReset: ({ options, parameters }) => setAllItems(readCheckedItems(options), parameters, false),
};

/**
 * Ids may be numbers while the selection is read as text, so both sides of a comparison go through
 * `readText`.
 */
interface DropdownItem {
  id: string | number;
  displayName?: string;
}

/** Describes the selected item for the pill. If nothing is selected, the first item counts. */
function getDropdownWords({ label, options, parameters }: PillSource) {
  const items = readRecords<DropdownItem>(options.items);
  // Only an empty selection falls back to the first item. With items 1 and 2, nothing stored gives
  // "Harbor Mutual" in the sample, and "2" gives "North & Sons". A stored id that isn't offered
  // finds no name, and the pill gets no words.
  const id = readText(parameters.SelectedOption) || readText(items[0]?.id);
  const value = items.find((item) => readText(item.id) === id)?.displayName;
  if (!value) return undefined;
  // Without a label of its own, the selector is titled with the capitalized vendor text and gets
  // an icon as well.
  const title = label || capitalize(localize('core.vendor'));
  return {
    icon: label ? undefined : 'icon-calendar',
    label: title,
    value,
    trackingId: `6dafc284-be36-4cb0-9fe4-8d50c494098f-${title}: ${value}`,
  };
}

/**
 * Only the stored value is converted to text, so the options must hold their values as strings to
 * match.
 */
const findLabel = (options: readonly { label?: string; value?: string }[], value: unknown) =>
  options.find((option) => option.value === readText(value))?.label;

function getVerticalWords({ options, parameters }: PillSource) {
  const { vertical, subvertical, verticalOptions, subverticalOptions } = readVerticals(
    options,
    parameters,
  );
  // A stored value that is no longer offered has no label, so the value itself is shown.
  const show = (value: string, offered: typeof verticalOptions) =>
    findLabel(offered, value) ?? value;
  return [
    {
      icon: 'icon-briefcase',
      label: localize('survey.editorStrings.pv.vertical'),
      value: show(vertical, verticalOptions),
      trackingId: 'vertical-selector-pill',
    },
    {
      label: localize('survey.editorStrings.pv.subvertical'),
      value: show(subvertical, subverticalOptions),
      trackingId: 'subvertical-selector-pill',
    },
  ];
}

/**
 * `satisfies` checks the rows against the shared shape but keeps the exact type of each row, so
 * code that uses a row knows which members it has.
 */
export const optionsRows = {
  CheckedOptions: {
    editor: 'CheckedOptionsSelector',
    // Counts parameters that are on, including those without an item, in line with the pill's
    // count.
    counter: (parameters) => listTicked(parameters).length,
    pill: checkedOptionsPill,
  },
  DropdownOptions: {
    editor: 'DropdownOptionsSelector',
    // The first item counts when nothing is stored, so there is always one selection.
    counter: () => 1,
    pill: { getWords: getDropdownWords },
    selectorParamsGetter: getParameters,
  },
  List: {
    editor: 'ListSelector',
    pill: choicePill({
      findLabel: ({ options, parameters }) =>
        findLabel(readRecords(options.listOptions), parameters.selectedValue),
    }),
  },
  ListVerticalSubVertical: {
    editor: 'ListVerticalSubverticalSelector',
    pill: { isBgControlledByPill: true, getWords: getVerticalWords },
    // `||` replaces empty texts as well as absent values, so `{ vertical: 'LOGISTICS' }` is passed
    // on with the subvertical `ALL_VALUE`.
    selectorParamsGetter: ({ parameters: { vertical, subvertical } }) => ({
      vertical: vertical || ALL_VALUE,
      subvertical: subvertical || ALL_VALUE,
    }),
    selectorOptionsGetter: ({ options }) => options,
  },
  Color: {
    editor: 'ColorSelector',
    counter: ({ Color }) => (readText(Color) && Color !== NO_COLOR ? 1 : 0),
    pill: {
      getWords: ({ parameters }) => ({ value: readText(parameters.Color) }),
      // Clears the color with null, which the counter reads as no selection.
      getReset: () => ({ Color: null }),
    },
  },
  ReportSettings: {
    editor: 'ReportSettingsSelector',
    pill: {
      getWords: ({ label, parameters }) =>
        readFlag(parameters.showTotals)
          ? { value: `${label} ${localize('core.totals')}`.trim() }
          : undefined,
      getReset: () => ({ showTotals: false }),
    },
  },
  AttestationCategory: {
    editor: 'AttestationCategory',
    // The category counts as one selection however many boxes are on: PunchIn and PunchOut
    // together still give 1.
    counter: (parameters) =>
      Object.keys(ATTESTATION_FLAGS).some((name) => readFlag(parameters[name])) ? 1 : 0,
    pill: flagsPill({
      labels: ATTESTATION_FLAGS,
      getLabel: () => localize('time.attestationCategory'),
    }),
  },
} satisfies SelectorRows;
