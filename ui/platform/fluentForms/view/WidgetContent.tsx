/*
 * Renders the inside of one widget: a report, a spinner, a page's replacement, or the widget's
 * fields. Before fields are shown, the kinds of the visible ones are collected through all nested
 * containers, and placeholders or a failure message stand in until their code has loaded. The
 * handlers passed down add the widget's name to changes, since fields and groups don't know which
 * widget they are in.
 */
import { memo, type ReactNode, type RefObject, useImperativeHandle, useRef, useState } from 'react';
import { useCompactModifiers } from '../../components/density/useDensity';
import { Spinner } from '../../components/display/Spinner';
import { LayoutColumns } from '../../components/layout/LayoutColumns';
import { LoadFailure } from '../../components/messages/LoadFailure';
import { classNames } from '../../core/dom/domUtils';
import { useEvent } from '../../core/react/hooks/commonHooks';
import type { ContainerNodeModel } from '../../forms/ContainerNodeModel';
import type { FieldModel } from '../../forms/FieldModel';
import { WidgetModel } from '../../forms/FormModel';
import type { NodeModel } from '../../forms/NodeModel';
import type { ContainerNode, ReportWidgetNode, WidgetNode } from '../../forms/pageModel';
import { deepEqual } from '../../runtime/objects/objectUtils';
import { getRoomOfKind } from '../kinds/fieldKinds';
import { findCustomWidget } from './customContent';
import { useFieldKinds } from './FieldOfKind';
import { FluentFormReport } from './FluentFormReport';
import { FluentFormFieldOrGroupComp, FluentFormSplitContent } from './FluentFormSplitContent';
import type {
  FieldReport,
  InnerGroups,
  NodeHandlers,
  RenderField,
  RenderWidgetContent,
} from './viewContract';
import '../texts';
import './WidgetContent.css';

export interface WidgetHandlers {
  onAction?: NodeHandlers['onAction'];
  onRenderField?: RenderField;
  onRenderWidgetContent?: RenderWidgetContent;
  /**
   * The `widgetName` is filled in by `Fields`; the nodes below it report only the change.
   */
  onChangeFieldModel: (report: FieldReport, widgetName?: string) => void;
  onChangeIsGroupExpanded?: (change: {
    widgetName?: string;
    groupName?: string;
    isExpanded: boolean;
  }) => void;
}

interface WidgetContentProps extends WidgetHandlers {
  widgetModel: WidgetNode | ReportWidgetNode;
  /** Receives an object that finds groups of fields in this widget, a titled section of the form. */
  contentRef?: RefObject<InnerGroups | null> | { current: InnerGroups | null };
  /** Elements that replace the default content of this section of the form, or of its groups of fields. */
  customContent?: readonly ReactNode[];
}

/** The content of a widget, a titled section of a form. Renders again only if the widget has changed. */
export const WidgetContent = memo(
  function WidgetContent({ widgetModel, customContent, ...props }: WidgetContentProps) {
    // Reports are handled first, so neither the loading flag nor `customContent` affects them. The
    // check also narrows the type to `WidgetNode` for the code below.
    if (widgetModel.type === 'report_widget') {
      return <FluentFormReport reportWidgetModel={widgetModel} onAction={props.onAction} />;
    }
    // Takes precedence over a page's replacement. While the spinner is shown, `Fields` is
    // unmounted, so its state starts afresh afterwards.
    if (widgetModel._display?.isLoading) return <Spinner />;
    return (
      findCustomWidget({ children: customContent, widgetModel }) ?? (
        <Fields {...props} widgetModel={widgetModel} customContent={customContent} />
      )
    );
  },
  // `customContent` is a new list at each rendering, so the elements in it are compared.
  (previous, next) => deepEqual(previous, next, { depth: 2 }),
);

/** The fields of a form's section, or placeholders until the code for them is loaded. */
function Fields({
  widgetModel,
  contentRef,
  customContent,
  onAction,
  onRenderField,
  onRenderWidgetContent,
  onChangeFieldModel,
  onChangeIsGroupExpanded,
}: Omit<WidgetContentProps, 'widgetModel'> & { widgetModel: WidgetNode }) {
  const { name } = widgetModel;
  const density = useCompactModifiers();
  // This object is new at each rendering, but it is spread into separate props further down. The
  // memoized `FluentFormFieldOrGroupComp` therefore compares the functions one by one, and what
  // matters is that each of them stays the same.
  const handlers: NodeHandlers = {
    onAction,
    onRenderField,
    onChangeFieldModel: useEvent((report) => onChangeFieldModel(report, name)),
    onChangeIsGroupExpanded: useEvent((change) =>
      onChangeIsGroupExpanded?.({ widgetName: name, ...change }),
    ),
  };
  const groups = useRef<InnerGroups>(null);
  // Looks up the group at the time of the call. While placeholders are shown, `groups.current` is
  // null and the lookup yields undefined instead of throwing. Like the other hooks, this has to
  // stay above the early returns.
  useImperativeHandle(contentRef, () => ({
    getInnerGroupRef: (groupName) => groups.current?.getInnerGroupRef(groupName),
  }));

  const { isReady, isFailed, fieldCount, tryAgain } = useFirstKinds(widgetModel);
  // Checked before readiness, so that a failure shows the offer to try again and not the
  // placeholders.
  if (isFailed) return <LoadFailure text="fluentForms.fieldsNotLoaded" onTryAgain={tryAgain} />;
  if (!isReady) return <ComingFields count={fieldCount} />;

  // A function, so that `onRenderWidgetContent` can put the default content inside its own or skip
  // it. If it is skipped, `groups` stays null and groups can't be found by name.
  const renderDefaultContent = () => (
    <FluentFormSplitContent
      containerModel={widgetModel}
      isGroupsAllowed
      splitContentRef={groups}
      {...handlers}
    >
      {customContent}
    </FluentFormSplitContent>
  );
  return (
    <div className={classNames('c-fluent-form-component-content', density)}>
      {onRenderWidgetContent
        ? onRenderWidgetContent({
            name,
            widgetModel: new WidgetModel(widgetModel),
            fields: renderFields(widgetModel, handlers),
            renderDefault: renderDefaultContent,
          })
        : renderDefaultContent()}
    </div>
  );
}

/** Placeholders that roughly have the shape of the loading fields. */
const ComingFields = ({ count }: { count: number }) => (
  <div {...{ [Spinner.DATA_LOADING_INDICATOR]: '' }}>
    <LayoutColumns isForm isAutoMax4Columns classNames="m-specific-wrap">
      {Array.from({ length: count }, (_, index) => (
        <div key={index} className="c-fluent-form-coming-field" />
      ))}
    </LayoutColumns>
  </div>
);

/**
 * Maps the names of the widget's visible direct children to their elements, for pages that place
 * fields themselves. Nested fields come inside the element of their container. Names should be
 * present and unique: nameless children share the empty key, and of equal keys the last one wins.
 */
const renderFields = (widgetModel: WidgetNode, handlers: NodeHandlers) =>
  Object.fromEntries(
    new WidgetModel(widgetModel)
      .getVisibleChildren()
      .map((child) => [
        child.getName() ?? '',
        <FluentFormFieldOrGroupComp
          key={child.getName()}
          fieldOrGroupModel={child.toPlainObject()}
          isGroupsAllowed
          {...handlers}
        />,
      ]),
  );

/** Waits until the code for a form section's first fields is loaded. Later fields load on their own. */
function useFirstKinds(widgetModel: WidgetNode) {
  // Stays true once set. From then on the list of kinds is empty, so a field that appears later
  // can't bring back the placeholders and unmount fields that the user is filling in. This relies
  // on `useFieldKinds` reporting an empty list as loaded.
  const [wasLoaded, setWasLoaded] = useState(false);
  const uiTypes = wasLoaded ? [] : listVisibleKinds(new WidgetModel(widgetModel));
  const { isLoaded, isFailed, tryAgain } = useFieldKinds(uiTypes);
  // Setting state while rendering makes React run this component again at once. The `!wasLoaded`
  // condition keeps that from looping.
  if (isLoaded && !wasLoaded) setWasLoaded(true);
  // Adds up the room that each kind takes: four text inputs of one place each and an address of
  // six give 10 placeholders. After loading the sum is 0, which doesn't matter because the
  // placeholders are gone.
  const fieldCount = uiTypes.reduce((sum, uiType) => sum + getRoomOfKind(uiType), 0);
  return { isReady: isLoaded, isFailed, fieldCount, tryAgain };
}

/**
 * Walks down through visible children only, so the fields of a hidden group aren't waited for.
 */
const listVisibleKinds = (container: ContainerNodeModel<ContainerNode>): (string | undefined)[] =>
  container.getVisibleChildren().flatMap((child: NodeModel) => {
    if (child.getType() === 'field') return (child as unknown as FieldModel).getUiType();
    // Containers are recognised by having the method and not by their type. A child that is
    // neither a field nor a container adds nothing.
    const isContainer = 'getVisibleChildren' in child;
    return isContainer ? listVisibleKinds(child as ContainerNodeModel<ContainerNode>) : [];
  });
