/*
 * Maps each mask type to its class and creates a mask from a type and the settings of that class's
 * constructor.
 */
import { BulkTimeMask } from './BulkTimeMask';
import { CurrencyMask } from './CurrencyMask';
import { DateEditMask } from './DateEditMask';
import { DecimalMask } from './DecimalMask';
import type { MaskType } from './MaskType';
import { MilitaryTimeMask } from './MilitaryTimeMask';
import { NumericMask } from './NumericMask';
import { PatternMask } from './PatternMask';
import { TimeMask2 } from './TimeMask2';
import { TimesheetTimeMask } from './TimesheetTimeMask';

/**
 * The compiler rejects this table if a mask type has no class, while each entry keeps its own
 * class for the types of `create`.
 */
const MASKS = {
  BULK_MILITARY: MilitaryTimeMask,
  BULK: BulkTimeMask,
  DATE: DateEditMask,
  NUMERIC: NumericMask,
  DECIMAL: DecimalMask,
  PATTERN: PatternMask,
  TIME: TimeMask2,
  TIMESHEET_TIME: TimesheetTimeMask,
  CURRENCY: CurrencyMask,
} as const satisfies Record<MaskType, unknown>;

type Masks = typeof MASKS;

/** Creates input masks, such as for currencies, for code that learns the type only at runtime. */
export const FormatterRegistry = {
  create<Type extends MaskType>(type: Type, ...settings: ConstructorParameters<Masks[Type]>) {
    // Looks only at own keys, so that an inherited name such as "toString" is refused too.
    if (!Object.hasOwn(MASKS, type)) throw new Error(`Formatter for type '${type}' not found`);
    const MaskOfType = MASKS[type] as new (...all: unknown[]) => InstanceType<Masks[Type]>;
    return new MaskOfType(...settings);
  },
};
