/*
 * Lets the user edit a filter in a popup, with its errors above the conditions and a summary in
 * words below. `useFilterTree` holds the working copy, `useRowFollowing` wraps its actions, and
 * both the tree and the summary render from that copy. Applying reduces the copy, validates it and
 * awaits `onChange`; a refusal or failure leaves the popup open with the reasons. Every way of
 * closing meets `componentClose`, which lets a finished popup go, holds one that is still applying
 * and otherwise asks about unsaved changes.
 */
import { localize } from '@tovu/i18n';
import { type Ref, useId, useImperativeHandle, useMemo, useRef, useState } from 'react';
import { explainFailure } from '../../../core/http/explainFailure';
import { escapeText } from '../../../core/text/escapeText';
import { LeaveGuard } from '../../../core/unsavedChanges/LeaveGuard';
import { StyledButton } from '../../buttons/StyledButton';
import { AriaLiveRegion } from '../../display/AriaLiveRegion';
import { HtmlContent } from '../../display/HtmlContent';
import { InlineMessages } from '../../messages/InlineMessages';
import type { PopupBodyMethods } from '../../popups/PopupBody';
import { POPUP_WIDTH, PopupWrapper } from '../../popups/PopupWrapper';
import type { ShownInPopup } from '../../popups/ViewPopupService';
import { BuilderContext } from '../builder/BuilderContext';
import { TreeNodeRenderer } from '../builder/TreeNodeRenderer';
import { useFilterTree } from '../builder/useFilterTree';
import { useRowFollowing } from '../builder/useRowFollowing';
import type { ConditionMap, DefaultCondition } from '../conditions/ConditionDescriptor';
import { IsEditedContext } from '../conditions/InlineCondition';
import { InlineAdvancedFilter } from '../InlineAdvancedFilter';
import type { Operator } from '../tree/ExpressionOperator';
import type { ExpressionTreeNode } from '../tree/ExpressionTreeNode';
import { isEmptyFilterTree } from '../tree/ExpressionTreeUtils';
import { dropLoneGroups } from '../tree/validateTree';
import '../advancedFilter.css';
import '../editors/texts';

export interface AdvancedFilterPopupProps extends ShownInPopup {
  title: string;
  value?: ExpressionTreeNode;
  conditionMap: ConditionMap;
  defaultCondition: DefaultCondition;
  filterParamType?: string | number;
  operators?: readonly Operator[];
  /** Receives null for a filter without conditions. The popup closes once the returned promise resolves. */
  onChange?: (filter: ExpressionTreeNode | null) => unknown;
  /** Returns further errors as markup. If there are any, the filter isn't applied. */
  onApplyFilterValidation?: (filter: ExpressionTreeNode) => readonly string[] | undefined;
  /** `componentClose` is called before the popup closes, and can prevent that. */
  ref?: Ref<{ componentClose(): unknown }>;
}

/** Edits a copy of a filter, which `onChange` receives when the user applies it. */
export function AdvancedFilterPopupContainer({
  title,
  onChange,
  onApplyFilterValidation,
  close,
  ref,
  ...settings
}: AdvancedFilterPopupProps) {
  const { conditionMap, defaultCondition, filterParamType, operators } = settings;
  const filter = useFilterTree(settings);
  const { tree, newest, isReduced, isChanged } = filter;
  const body = useRef<PopupBodyMethods>(null);
  const rows = useRef<HTMLDivElement>(null);
  // The prefix for the ids of the summary and of the hidden text for further actions. Builder,
  // summary and that text must get the same prefix, or references between them would point
  // nowhere.
  const summaryId = `${useId()}-`;
  const { messages, actions } = useRowFollowing(filter, rows, summaryId);

  // Holds errors back until the first refused attempt, so that a new filter doesn't open full of
  // messages. It isn't reset afterwards, so later errors show while the user is still editing.
  const [hasTried, setHasTried] = useState(false);
  /** Why the filter `of` couldn't be applied. Shown until the user changes the filter. */
  const [refusal, setRefusal] = useState<{ of: ExpressionTreeNode; errors: readonly string[] }>();
  const [isApplying, setIsApplying] = useState(false);
  // A ref and not state, because `leave` closes the popup right after setting it, and
  // `componentClose` must already see the new value without waiting for a render.
  const isDone = useRef(false);
  // Used by Cancel and after a successful apply; setting `isDone` first skips the question about
  // unsaved changes. The wrapper's `onClose` calls `close` directly, so that way out still asks.
  const leave = () => {
    isDone.current = true;
    close?.();
  };
  // Without a dependency list the handle is renewed after each render, so `componentClose` sees
  // the current `isApplying`.
  useImperativeHandle(ref, () => ({
    componentClose: () =>
      isDone.current || (!isApplying && LeaveGuard.leavePopup({ isDirty: isChanged.current })),
  }));

  const apply = async () => {
    // Takes the filter from the `newest` ref instead of this render's `tree`, so that an edit made
    // since the render is included.
    const { tree: edited, errors } = newest.current;
    const applied = dropLoneGroups(edited);
    // Judged after lone groups are dropped, so a filter left without real conditions by that step
    // counts as empty too.
    const isEmpty = isEmptyFilterTree(applied, defaultCondition.type);
    // Remembers `edited` and not `applied`, because the render compares `of` with `tree` by
    // identity, and the reduced filter may be a different object.
    const refuse = (reasons: readonly string[]) => setRefusal({ of: edited, errors: reasons });
    // Scrolls up to the messages, which stand above the conditions.
    const showMessages = () => body.current?.scrollToTop();
    // The caller's validation runs even for an empty filter and can refuse it. The conditions' own
    // errors are ignored in that case, since `onChange` will receive null instead of the faulty
    // conditions.
    const objections = onApplyFilterValidation?.(applied) ?? [];
    if (objections.length > 0) refuse(objections);
    if (objections.length > 0 || (!isEmpty && errors.length > 0)) {
      setHasTried(true);
      showMessages();
      return;
    }
    // While this is set, the popup's body is inert, Cancel and closing are blocked, and so the
    // filter can't change under a running request.
    setIsApplying(true);
    try {
      // Awaiting matters: without it, a rejected promise would bypass the `catch` and the popup
      // would close as if the filter had been applied.
      await onChange?.(isEmpty ? null : applied);
      leave();
    } catch (error) {
      // Messages are rendered as HTML, so the plain text of a failure is escaped first. The
      // caller's objections are markup already and are passed on as they are.
      refuse(explainFailure(error).map(escapeText));
      showMessages();
    } finally {
      // Also runs after a failure, which makes the body usable again so that the user can correct
      // the filter and retry.
      setIsApplying(false);
    }
  };

  // An empty filter marks no condition as faulty, because it can be applied as null.
  const showErrors = hasTried && !isEmptyFilterTree(tree, defaultCondition.type);
  const builder = useMemo(
    () => ({
      actions,
      showErrors,
      conditionMap,
      defaultCondition,
      filterParamType,
      operators,
      summaryId,
    }),
    [actions, showErrors, conditionMap, defaultCondition, filterParamType, operators, summaryId],
  );
  const ownErrors = hasTried ? filter.errors : [];
  // Compares by identity, which relies on each edit producing a new tree object. After a refusal
  // of tree A its reasons are shown; an edit yields tree B, the comparison fails, and the filter's
  // own errors take over without the refusal having to be cleared.
  const errors = refusal?.of === tree ? refusal.errors : ownErrors;
  return (
    <PopupWrapper width={POPUP_WIDTH.WIDE} isMaxHeight onClose={() => close?.()}>
      <PopupWrapper.Header title={title} />
      <PopupWrapper.Body ref={body} noPaddings>
        <div className="edit-advanced-filter-popup" inert={isApplying}>
          <InlineMessages isIncludeMargin={errors.length > 0}>
            {errors.map((error) => (
              <InlineMessages.Error key={error}>
                <HtmlContent containerTag="div" content={error} />
              </InlineMessages.Error>
            ))}
          </InlineMessages>
          <div className="advanced-filter-clear-wrap">
            <StyledButton
              label={localize('core.clearFilter')}
              trackingId="3df19d9d-cd59-4ba2-8c7e-a80b14860899"
              onClick={filter.clear}
            />
          </div>
          <div ref={rows} className="advanced-filter-editor c-expr-builder">
            <BuilderContext value={builder}>
              <TreeNodeRenderer node={tree} isRoot isReduced={isReduced} />
            </BuilderContext>
          </div>
          <div className="advanced-filter-inline">
            <div className="title">{localize('core.summary')}</div>
            <IsEditedContext value={true}>
              <InlineAdvancedFilter
                value={tree}
                conditionMap={conditionMap}
                showErrors={showErrors}
                filterParamType={filterParamType}
                idPrefix={summaryId}
              />
            </IsEditedContext>
          </div>
          <span id={`${summaryId}actions`} hidden>
            {localize('core.moreActions')}
          </span>
          <AriaLiveRegion messages={messages} />
        </div>
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <StyledButton
          label={localize('actions.cancel')}
          disabled={isApplying}
          trackingId="952b00c8-1e18-4913-ba13-ecaa7c91806b"
          onClick={leave}
        />
        <StyledButton
          primary
          label={localize('core.apply')}
          aria-busy={isApplying}
          disabled={tree.children?.length === 0}
          trackingId="6748e221-92e7-4f76-a2a3-adae47be6872"
          onClick={apply}
        />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}
