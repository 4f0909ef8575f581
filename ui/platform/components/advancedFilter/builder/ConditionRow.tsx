/*
 * Draws one condition as a lookup for its type, plus the editor that the condition map has for
 * that type. Both report through `actions.change` with the row's id, so a change goes to the
 * shared tree and comes back as a new `leaf`. A newly added row also takes the focus and opens its
 * lookup, guided by a flag on the node that the row removes after mounting.
 */
import { localize } from '@tovu/i18n';
import { useCallback, useEffect, useLayoutEffect, useState } from 'react';
import { classNames } from '../../../core/dom/domUtils';
import { UiFiltersReportLookup } from '../../lookupsReportBased/catalog/ReportBasedLookups';
import type { ChangeLeaf } from '../conditions/ConditionDescriptor';
import { findDescriptor } from '../conditions/conditionMap';
import type { ExpressionTreeNode } from '../tree/ExpressionTreeNode';
import { useBuilder } from './BuilderContext';
import { focusNode } from './focusNode';
import '../editors/texts';

interface ConditionType {
  type?: string;
  type_name?: string;
}

/** A row of the filter's editor: a condition's type, and the fields for that type. */
export function ConditionRow({ leaf }: { leaf: ExpressionTreeNode }) {
  const { id, type, type_name, isTypeLookupOpensOnAdd } = leaf;
  const { actions, showErrors, conditionMap, defaultCondition, filterParamType } = useBuilder();
  const change: ChangeLeaf = useCallback((...args) => actions.change(id, ...args), [actions, id]);
  const isError = Boolean(showErrors && leaf.hasError);

  // Whether the popup for the condition's type opens by itself: for new conditions, not for moved ones.
  const [isAdded] = useState(Boolean(isTypeLookupOpensOnAdd));
  // `isAdded` keeps the flag's first value for this mount, so the tree can drop the flag at once.
  // If it stayed, a row that is mounted again after a move would open its popup again.
  useEffect(() => {
    if (!isTypeLookupOpensOnAdd) return;
    const forget = ({ isTypeLookupOpensOnAdd: _, ...others }: ExpressionTreeNode) =>
      others as ExpressionTreeNode;
    change(forget, { isAutomatic: true });
  }, [isTypeLookupOpensOnAdd, change]);

  const pickType = (picked: ConditionType | null) =>
    change((old) => {
      const ofType = picked?.type ? { type: picked.type, type_name: picked.type_name } : {};
      if (picked?.type && picked.type === old.type) return { ...old, ...ofType };
      // Another type drops the fields of the old one: `AccountState` with the value "New Jersey"
      // that becomes `EmplIsMale` keeps just its id and `hasError`. A cleared lookup leaves a
      // condition without a type.
      return { id: old.id, hasError: old.hasError, ...ofType };
    });

  // Conditions of the default type have no lookup. If the default is empty, the lookup is shown
  // for every condition.
  const isTypePicked = !type || type !== defaultCondition.type;
  const { renderer: Editor } = findDescriptor(conditionMap, type);
  return (
    <div className={classNames('c-expr-builder__expression', isError && 'm-error')}>
      {isAdded && <TakeFocus id={id} />}
      {isTypePicked && (
        <div className="legacy-f-do-not-use c-expr-builder__field m-field">
          <UiFiltersReportLookup
            ariaLabel={localize('core.conditionType')}
            value={type ? { type, type_name } : null}
            isError={isError}
            filter={{ Type: filterParamType }}
            isOpenOnMount={isAdded && !type}
            onChange={pickType}
          />
        </div>
      )}
      {Editor && (
        <Editor
          {...leaf}
          key={type}
          showErrors={showErrors}
          conditionMap={conditionMap}
          defaultCondition={defaultCondition}
          filterParamType={filterParamType}
          onChange={change}
        />
      )}
    </div>
  );
}

/** Focuses the filter condition's row first, so that the popup returns the focus there when it closes. */
function TakeFocus({ id }: { id: string }) {
  // Layout effects run before passive ones, and this component precedes the lookup, so the row is
  // focused before the lookup's own effects run.
  useLayoutEffect(() => focusNode(document, id), [id]);
  return null;
}
