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
  DrawField,
  DrawWidgetContent,
  FieldReport,
  InnerGroups,
  NodeHandlers,
} from './viewContract';
import '../texts';
import './WidgetContent.css';

export interface WidgetHandlers {
  onAction?: NodeHandlers['onAction'];
  onRenderField?: DrawField;
  onRenderWidgetContent?: DrawWidgetContent;
  onChangeFieldModel: (report: FieldReport, widgetName?: string) => void;
  onChangeIsGroupExpanded?: (change: {
    widgetName?: string;
    groupName?: string;
    isExpanded: boolean;
  }) => void;
}

interface WidgetContentProps extends WidgetHandlers {
  widgetModel: WidgetNode | ReportWidgetNode;
  /** Finds the groups in it. */
  contentRef?: RefObject<InnerGroups | null> | { current: InnerGroups | null };
  /** The host's content for this widget and its groups. */
  customContent?: readonly ReactNode[];
}

/** What stands in a widget's section. It is drawn again only when the widget has changed. */
export const WidgetContent = memo(
  function WidgetContent({ widgetModel, customContent, ...props }: WidgetContentProps) {
    if (widgetModel.type === 'report_widget') {
      return <FluentFormReport reportWidgetModel={widgetModel} onAction={props.onAction} />;
    }
    if (widgetModel._display?.isLoading) return <Spinner />;
    return (
      findCustomWidget({ children: customContent, widgetModel }) ?? (
        <Fields {...props} widgetModel={widgetModel} customContent={customContent} />
      )
    );
  },
  // The list of the host's content is made anew for each drawing.
  (previous, next) => deepEqual(previous, next, { depth: 2 }),
);

/** The widget's own fields, once there is what draws them. */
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
  const handlers: NodeHandlers = {
    onAction,
    onRenderField,
    onChangeFieldModel: useEvent((report) => onChangeFieldModel(report, name)),
    onChangeIsGroupExpanded: useEvent((change) =>
      onChangeIsGroupExpanded?.({ widgetName: name, ...change }),
    ),
  };
  const groups = useRef<InnerGroups>(null);
  useImperativeHandle(contentRef, () => ({
    getInnerGroupRef: (groupName) => groups.current?.getInnerGroupRef(groupName),
  }));

  const { isReady, isFailed, fieldCount, tryAgain } = useFirstKinds(widgetModel);
  if (isFailed) return <LoadFailure text="fluentForms.fieldsNotLoaded" onTryAgain={tryAgain} />;
  if (!isReady) return <ComingFields count={fieldCount} />;

  const drawDefault = () => (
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
            fields: drawFields(widgetModel, handlers),
            renderDefault: drawDefault,
          })
        : drawDefault()}
    </div>
  );
}

/** Has the shape that the fields will have, more or less. */
const ComingFields = ({ count }: { count: number }) => (
  <div {...{ [Spinner.DATA_LOADING_INDICATOR]: '' }}>
    <LayoutColumns isForm isAutoMax4Columns classNames="m-specific-wrap">
      {Array.from({ length: count }, (_, index) => (
        <div key={index} className="c-fluent-form-coming-field" />
      ))}
    </LayoutColumns>
  </div>
);

const drawFields = (widgetModel: WidgetNode, handlers: NodeHandlers) =>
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

/** Waits for what draws the fields that are there at first. Kinds that appear later load in their own place. */
function useFirstKinds(widgetModel: WidgetNode) {
  const [wasLoaded, setWasLoaded] = useState(false);
  const uiTypes = wasLoaded ? [] : listVisibleKinds(new WidgetModel(widgetModel));
  const { isLoaded, isFailed, tryAgain } = useFieldKinds(uiTypes);
  if (isLoaded && !wasLoaded) setWasLoaded(true);
  const fieldCount = uiTypes.reduce((sum, uiType) => sum + getRoomOfKind(uiType), 0);
  return { isReady: isLoaded, isFailed, fieldCount, tryAgain };
}

const listVisibleKinds = (container: ContainerNodeModel<ContainerNode>): (string | undefined)[] =>
  container.getVisibleChildren().flatMap((child: NodeModel) => {
    if (child.getType() === 'field') return (child as unknown as FieldModel).getUiType();
    const isContainer = 'getVisibleChildren' in child;
    return isContainer ? listVisibleKinds(child as ContainerNodeModel<ContainerNode>) : [];
  });
