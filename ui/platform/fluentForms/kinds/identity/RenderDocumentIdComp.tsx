/*
 * Renders a document number, which DocumentId can mask depending on the settings.
 */
import { INPUT_WIDTH_SETTINGS } from '../../../components/LibraryConstants';
import { DocumentId } from '../../../components/nationalIds/DocumentId';
import { buildFieldComponent } from '../../frame/buildFieldComponent';
import { ReadOnlyField } from '../../frame/ReadOnlyField';

/** The number of a document. It stays hidden from who can only read it, too. */
export const RenderDocumentIdComp = buildFieldComponent<
  string,
  { isCanMask?: boolean; max?: number }
>({
  name: 'RenderDocumentIdComp',
  isCustomReadOnlyView: true,
  // Only a read-only field without a value uses the plain read-only view. A read-only number still
  // goes to DocumentId, so isCanMask applies to it as well.
  Component: ({ input, settings: { isCanMask, max } }) =>
    input.isReadOnly && !input.value ? (
      <ReadOnlyField {...input} isRequired={input.required} isInvalid={input.error} />
    ) : (
      <DocumentId
        {...input}
        isCanMask={isCanMask}
        maxLength={max}
        widthSettings={INPUT_WIDTH_SETTINGS.FULL_WIDTH}
      />
    ),
});
