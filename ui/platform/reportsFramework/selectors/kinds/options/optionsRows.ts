import { GEOGRAPHICAL_CONSTANTS } from '../../../model/selectors/geographicalConstants';
import { getParameters } from '../../getters';
import { readFlag, readText } from '../../parameterValues';
import type { SelectorRows } from '../../SelectorRow';

const { ALL_VALUE } = GEOGRAPHICAL_CONSTANTS;
const NO_COLOR = '#000000';

export const ATTESTATION_FLAGS = [
  'CustomPunch',
  'EndOfShift',
  'PunchIn',
  'PunchOut',
  'AttestationOnly',
] as const;

export const optionsRows = {
  CheckedOptions: {
    editor: 'CheckedOptionsSelector',
    counter: (parameters) =>
      Object.values(parameters).filter((value) => readText(value) === '1').length,
  },
  DropdownOptions: {
    editor: 'DropdownOptionsSelector',
    counter: () => 1,
    selectorParamsGetter: getParameters,
  },
  List: { editor: 'ListSelector' },
  ListVerticalSubVertical: {
    editor: 'ListVerticalSubverticalSelector',
    selectorParamsGetter: ({ parameters: { vertical, subvertical } }) => ({
      vertical: vertical || ALL_VALUE,
      subvertical: subvertical || ALL_VALUE,
    }),
    selectorOptionsGetter: ({ options }) => options,
  },
  Color: {
    editor: 'ColorSelector',
    counter: ({ Color }) => (readText(Color) && Color !== NO_COLOR ? 1 : 0),
  },
  ReportSettings: { editor: 'ReportSettingsSelector' },
  AttestationCategory: {
    editor: 'AttestationCategory',
    counter: (parameters) => (ATTESTATION_FLAGS.some((name) => readFlag(parameters[name])) ? 1 : 0),
  },
} satisfies SelectorRows;
