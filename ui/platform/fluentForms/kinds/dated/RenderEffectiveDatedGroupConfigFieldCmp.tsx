/*
 * Connects a form field to the editor for rows with effective dates, with the page's settings
 * supplying the input for a row's value. The field model provides the errors, as a map, and the
 * class name through markReadRows. Edits go straight back through input.onChange, with no
 * conversion on the way.
 */
import { EffectiveDatedGroupConfigField } from '../../../components/datedRows/EffectiveDatedGroupConfigField';
import {
  EFFECTIVE_DATED_TYPE,
  type EffectiveDatedRow,
  ERROR_SHAPES,
} from '../../../components/datedRows/EffectiveDatedRow';
import type { RowsRules } from '../../../components/datedRows/validateEffectiveDatedRows';
import { buildFieldComponent } from '../../frame/buildFieldComponent';
import { FieldParts } from '../../frame/FieldParts';
import { toErrorsMap } from '../../frame/toErrorsMap';
import { markReadRows } from './markReadRows';

/** A field for values with effective dates. The page passes the input that edits a value. */
export const RenderEffectiveDatedGroupConfigFieldCmp = buildFieldComponent<
  readonly EffectiveDatedRow[],
  Partial<Pick<RowsRules, 'renderConfig' | 'isOnlyMostRecentRequired' | 'isDateRange'>>
>({
  name: 'RenderEffectiveDatedGroupConfigFieldCmp',
  isCustomReadOnlyView: true,
  getClassModificator: markReadRows,
  Component: ({ input, settings, fieldModel }) => {
    // isDateRange picks the type of the rows: true gives DATE_RANGE, while false or an absent
    // setting gives DEFAULT.
    const { renderConfig, isOnlyMostRecentRequired, isDateRange } = settings;
    // Without a renderConfig nothing appears, not even the frame from FieldParts, since no input
    // is defined for the values.
    if (!renderConfig) return null;
    // A read-only field is passed on as disabled too, so both flags are true for it.
    return (
      <FieldParts fieldModel={fieldModel}>
        <EffectiveDatedGroupConfigField
          name={input.name}
          value={input.value}
          renderConfig={renderConfig}
          isOnlyMostRecentRequired={isOnlyMostRecentRequired}
          errors={toErrorsMap(fieldModel)}
          errorsShape={ERROR_SHAPES.MAP}
          isErrorVisible={input.error}
          isDisabled={input.disabled || input.isReadOnly}
          isReadOnly={input.isReadOnly}
          isRequired={input.required}
          effectiveDatedType={EFFECTIVE_DATED_TYPE[isDateRange ? 'DATE_RANGE' : 'DEFAULT']}
          onChange={input.onChange}
        />
      </FieldParts>
    );
  },
});
