import {
  memo,
  type ReactElement,
  type ReactNode,
  type Ref,
  useImperativeHandle,
  useMemo,
} from 'react';
import { ContextBaseInputFullWidth } from '../../components/formControls/baseInput/inputWidthContext';
import { Section, type SectionHandle } from '../../components/layout/Section';
import { SimpleGroup } from '../../components/layout/SimpleGroup';
import { useSameWhileEqual } from '../../core/react/hooks/useSameWhileEqual';
import { MovableParts, usePlaceOf } from '../../core/react/MovableParts';
import { FieldModel } from '../../forms/FieldModel';
import { type AnyModel, createModelByType, FieldGroupModel } from '../../forms/FormModel';
import {
  type ContainerNode,
  FIELD_GROUP_TYPE,
  type FieldGroupNode,
  type FieldNode,
  type PageModelNode,
} from '../../forms/pageModel';
import { findCustomSection } from './customContent';
import { FluentFormAction } from './FluentFormAction';
import { FluentFormField } from './FluentFormField';
import { MergedLayout } from './MergedLayout';
import { groupNodesByLayout, type LayoutDescription } from './mergedLayouts';
import { useRefsByName } from './useRefsByName';
import type { GroupHandle, InnerGroups, NodeHandlers } from './viewContract';

interface SplitContentProps extends NodeHandlers {
  containerModel: ContainerNode;
  /** Whether the container may contain groups of fields. Otherwise, a group logs a warning. */
  isGroupsAllowed?: boolean;
  splitContentRef?: Ref<InnerGroups>;
  /** Elements that replace the default content of groups of fields. */
  children?: ReactNode;
}

interface Item {
  key: string;
  node: PageModelNode;
  model: AnyModel;
}

/**
 * Renders the fields and groups in a part of a form, in as many layouts as they need. If some appear,
 * disappear or move to another layout, the others keep their focus, caret and half-typed text.
 */
export function FluentFormSplitContent({
  containerModel,
  isGroupsAllowed = false,
  splitContentRef,
  children,
  ...handlers
}: SplitContentProps) {
  const { getRefByName } = useRefsByName<GroupHandle>();
  useImperativeHandle(splitContentRef, () => ({ getInnerGroupRef: getRefByName }));
  const runs = useMemo(
    () => groupNodesByLayout(listVisibleItems(containerModel), createModelByType(containerModel)),
    [containerModel],
  );

  const parts = runs
    .flatMap(({ items }) => items)
    .map(({ key, node }) => (
      <FluentFormFieldOrGroupComp
        key={key}
        fieldOrGroupModel={node}
        isGroupsAllowed={isGroupsAllowed}
        groupRef={node.type === 'field_group' ? getRefByName(node.name) : undefined}
        {...handlers}
      >
        {children}
      </FluentFormFieldOrGroupComp>
    ));
  // The positions of the form's fields. The list stays the same object while the user types.
  const places = useSameWhileEqual(
    runs.map(({ items, description }) => ({
      description,
      cells: items.map(({ key, node }) => ({ key, itemClass: readItemClass(node) })),
    })),
  );
  const layouts = useMemo(() => places.map(renderPlaces), [places]);
  return (
    <ContextBaseInputFullWidth>
      <MovableParts parts={parts}>{layouts}</MovableParts>
    </ContextBaseInputFullWidth>
  );
}

interface Places {
  description?: LayoutDescription;
  cells: readonly { key: string; itemClass?: string }[];
}

const renderPlaces = ({ cells, description }: Places) => (
  <MergedLayout key={cells[0]?.key} layoutDescription={description}>
    {cells.map(({ key, itemClass }) => (
      <Place key={key} partKey={key} itemClass={itemClass} isAlone={!description} />
    ))}
  </MergedLayout>
);

interface PlaceProps {
  partKey: string;
  /** The class name of the cell that the layout renders around this part of the form. */
  itemClass?: string;
  /** Whether this part of the form, such as a group of fields, has no layout around it. */
  isAlone: boolean;
}

/** An element into which a part of a form, such as a field, is moved, so that it keeps its state. */
const Place = memo(function Place({ partKey, isAlone }: PlaceProps) {
  return (
    <div ref={usePlaceOf([partKey])} className={isAlone ? 'c-fluent-form-block' : undefined} />
  );
});

const readItemClass = ({ type, _display }: PageModelNode) =>
  type === 'field' || type === 'action' ? (_display?.itemClass ?? undefined) : undefined;

/** A field or group is identified by its name, or by its position if the name is missing or repeated. */
function listVisibleItems({ children }: ContainerNode): Item[] {
  const keys = new Set<string>();
  // For a part of a form without fields, the service may send null.
  return (children ?? []).flatMap((node, position) => {
    const named = `${node.type} ${node.name}`;
    const key = node.name && !keys.has(named) ? named : `${node.type} #${position}`;
    keys.add(key);
    const model = createModelByType(node);
    return model.getIsVisible() ? { key, node, model } : [];
  });
}

interface NodeProps extends NodeHandlers {
  fieldOrGroupModel: PageModelNode;
  isGroupsAllowed?: boolean;
  groupRef?: Ref<GroupHandle>;
  children?: ReactNode;
}

/** Renders a field, button, layout or group of a form, and again only when it has changed. */
export const FluentFormFieldOrGroupComp = memo(function FluentFormFieldOrGroupComp({
  fieldOrGroupModel: node,
  isGroupsAllowed,
  groupRef,
  children,
  ...handlers
}: NodeProps): ReactElement {
  switch (node.type) {
    case 'field':
      return (
        <FluentFormField
          model={node}
          onRenderField={handlers.onRenderField}
          onChange={handlers.onChangeFieldModel}
        />
      );
    case 'action':
      return <FluentFormAction model={node} onAction={handlers.onAction} />;
    case 'layout':
      return (
        <FluentFormSplitContent
          containerModel={node}
          isGroupsAllowed={isGroupsAllowed}
          {...handlers}
        >
          {children}
        </FluentFormSplitContent>
      );
    case 'field_group':
      if (!isGroupsAllowed) {
        console.warn(
          'Groups nested inside of other groups may not work properly. Please make sure groups are not nested inside each other!',
        );
      }
      return (
        <FluentFormGroup groupModel={node} groupRef={groupRef} {...handlers}>
          {children}
        </FluentFormGroup>
      );
    default:
      // The error contains only the type and name, since the rest of the form's data may be private.
      throw new Error(`Unknown leaf component ${node.type} ${node.name ?? ''}`);
  }
});

interface GroupProps extends NodeHandlers {
  groupModel: FieldGroupNode;
  groupRef?: Ref<GroupHandle>;
  children?: ReactNode;
}

/** A titled group: a section that can collapse and be disabled, or a simple group with a toolbar. */
export function FluentFormGroup({ groupModel, groupRef, children, ...handlers }: GroupProps) {
  const group = new FieldGroupModel(groupModel);
  const type = group.getGroupType() ?? FIELD_GROUP_TYPE.SECTION_GROUP;
  const content = findCustomSection({ children, sectionModel: groupModel }) ?? (
    <FluentFormSplitContent containerModel={groupModel} {...handlers} />
  );
  if (type === FIELD_GROUP_TYPE.SIMPLE_GROUP) {
    return (
      <SimpleGroup
        wrapperRef={groupRef}
        title={group.getLabel()}
        {...group.getGroupTypeProps()}
        toolbar={renderToolbar(groupModel, handlers)}
      >
        {content}
      </SimpleGroup>
    );
  }
  if (type !== FIELD_GROUP_TYPE.SECTION_GROUP) {
    console.error(`unknown groupType ${type}`);
    return null;
  }
  const toggle = readToggle(group, handlers);
  return (
    <Section
      wrapperRef={groupRef as Ref<SectionHandle>}
      title={group.getLabel()}
      isShowSectionTitle={Boolean(group.getLabel() || toggle)}
      isExpandable={Boolean(group.getIsExpandable())}
      isExpanded={Boolean(group.getIsExpanded())}
      onChangeIsExpanded={(isExpanded) =>
        handlers.onChangeIsGroupExpanded?.({ isExpanded, groupName: group.getName() })
      }
      {...toggle}
      {...group.getGroupTypeProps()}
    >
      {content}
    </Section>
  );
}

function renderToolbar(
  { children, _display }: FieldGroupNode,
  { onAction, onRenderField, onChangeFieldModel }: NodeHandlers,
) {
  const name = _display?.controlFieldName;
  const control = name && children?.find((node) => node.name === name);
  if (!control) return undefined;
  if (control.type === 'action') return <FluentFormAction model={control} onAction={onAction} />;
  return control.type === 'field' ? (
    <FluentFormField model={control} onRenderField={onRenderField} onChange={onChangeFieldModel} />
  ) : undefined;
}

/** The field that enables and disables a section is rendered as the checkbox in its title. */
function readToggle(group: FieldGroupModel, { onChangeFieldModel }: NodeHandlers) {
  const field = group.getField(group.getSelectionFieldName());
  if (!field) return undefined;
  const node = field.toPlainObject();
  const isSelected = node.value === true;
  const update = (newest: FieldNode) =>
    new FieldModel(newest).setValue(!isSelected).toPlainObject();
  return {
    isSelected,
    isTogglerDisabled: !field.getIsEnabled() || !field.getIsEditable(),
    onToggle: () =>
      onChangeFieldModel?.({ newFieldModel: update(node), change: { from: node, update } }),
  };
}
