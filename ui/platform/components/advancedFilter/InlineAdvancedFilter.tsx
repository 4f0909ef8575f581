/*
 * Turns a filter's tree into a line of text, such as “(a AND (b OR c))”. The outer component hands
 * the root to `InlineNode`, which renders a condition through its descriptor and a group through
 * `InlineOperator`, and calls itself for the children. The settings travel unchanged to each
 * level. Nodes are memoized by identity, so an edit has to replace the changed node and its
 * ancestors with new objects; a node changed in place would keep its old words.
 */
import { localize } from '@tovu/i18n';
import { Fragment, memo, type ReactElement } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import type { ConditionMap } from './conditions/ConditionDescriptor';
import { findDescriptor } from './conditions/conditionMap';
import { getOperatorLabel, isOperator } from './tree/ExpressionOperator';
import type { ExpressionTreeNode } from './tree/ExpressionTreeNode';
import './advancedFilter.css';
import './texts';

interface InlineSettings {
  conditionMap: ConditionMap;
  showErrors?: boolean;
  filterParamType?: string | number;
  /** The prefix of the element ids of conditions and groups. The id of the condition or group follows. */
  idPrefix?: string;
}

interface InlineAdvancedFilterProps extends InlineSettings {
  value: ExpressionTreeNode;
}

/** Shows a filter as text. */
export const InlineAdvancedFilter = ({ value, ...settings }: InlineAdvancedFilterProps) => (
  <div className={classNames('c-expr-string', useBackgroundModifiers())}>
    <InlineNode node={value} isRoot {...settings} />
  </div>
);

interface InlineNodeProps extends InlineSettings {
  node: ExpressionTreeNode;
  isRoot?: boolean;
}

function NodeView({ node, isRoot, ...settings }: InlineNodeProps) {
  // `isRoot` is left out of the settings, so it doesn't reach the children and only the outermost
  // group counts as the root.
  const { idPrefix, showErrors = false } = settings;
  // Without a prefix no ids are set. An empty prefix still counts as one.
  const id = idPrefix === undefined ? undefined : idPrefix + node.id;
  const { children } = node;
  // An empty list of children still makes a group, which is shown as an unfinished condition in
  // parentheses.
  if (!children) return <span id={id}>{renderLeaf(node, settings)}</span>;
  return (
    <span id={id}>
      <InlineOperator
        type={node.type}
        isError={Boolean(showErrors && node.hasError)}
        isOutermost={isRoot}
      >
        {children.map((child) => (
          <InlineNode key={child.id} node={child} {...settings} />
        ))}
      </InlineOperator>
    </span>
  );
}

/** Renders only those conditions and groups of the filter that have changed. */
const InlineNode = memo(NodeView);

function renderLeaf(
  leaf: ExpressionTreeNode,
  { conditionMap, showErrors = false, filterParamType }: InlineSettings,
) {
  // A faulty condition reads as unfinished even before errors are shown; `showErrors` only adds
  // the highlighting.
  if (leaf.hasError || !leaf.type) return <UndefinedCondition isError={showErrors} />;
  const { inlineRenderer: Words } = findDescriptor(conditionMap, leaf.type);
  return Words ? (
    <Words {...leaf} showErrors={showErrors} filterParamType={filterParamType} />
  ) : (
    leaf.type_name
  );
}

const UndefinedCondition = ({ isError }: { isError: boolean }) => (
  <span className={classNames('c-expr-string__undefined', isError && 'm-error')}>
    {localize('core.undefinedCondition')}
  </span>
);

interface InlineOperatorProps {
  type?: string;
  isError: boolean;
  isOutermost?: boolean;
  children: readonly ReactElement[];
}

/** Renders a filter's group as "(a OR b)". Hidden text marks its beginning and end for screen readers. */
function InlineOperator({ type, isError, isOutermost, children }: InlineOperatorProps) {
  // A faulty group repeats its operator at the end, as in “(a AND)”, so there is something to
  // highlight even with one child. NOT already stands in front.
  const label = (
    <span className={classNames('c-expr-string__operator', isError && 'm-error')}>
      {isOperator(type) ? getOperatorLabel(type) : type}
    </span>
  );
  // “(NOT c)” and the outermost group get no spoken marks.
  const isSaid = !isOutermost && children.length > 1;
  return (
    <>
      <Sign sign="(" words={isSaid && `${localize('core.groupBegins')} `} />
      {type === 'NOT' && <>{label} </>}
      {children.map((child, index) => (
        <Fragment key={child.key}>
          {child}
          {index < children.length - 1 && <> {label} </>}
        </Fragment>
      ))}
      {children.length === 0 && <UndefinedCondition isError={isError} />}
      {children.length > 0 && type !== 'NOT' && isError && <> {label}</>}
      <Sign sign=")" words={isSaid && ` ${localize('core.groupEnds')}`} />
    </>
  );
}

const Sign = ({ sign, words }: { sign: string; words: string | false }) => (
  <>
    <span aria-hidden="true">{sign}</span>
    {words && <span className="u-visually-hidden">{words}</span>}
  </>
);
