import {
  type ComponentProps,
  type ElementType,
  type ReactNode,
  type RefObject,
  useMemo,
} from 'react';
import { onDemand } from '../../../core/react/onDemand';
import { wrapper } from '../../../core/react/wrapper';
import { IconButton } from '../../buttons/IconButton';
import { Icon } from '../../icons/Icon';
import type { InputIconWithTooltip } from '../../popovers/tooltips/InputIconWithTooltip';
import { MESSAGE_ICONS, TOOLTIP_MESSAGES_TYPE } from '../../popovers/tooltips/tooltipConstants';
import { BaseInputIconItem } from './BaseInputIconItem';
import { CustomIconBuilder, ICON_TYPE, type IconItem } from './iconBuilders';

type StatusIconProps = ComponentProps<typeof InputIconWithTooltip>;

const BareIcon = ({ messagesType }: Pick<StatusIconProps, 'messagesType'>) => (
  <Icon icon={MESSAGE_ICONS[messagesType]} />
);

/** Loaded on demand: the first screens have fields, but hardly ever an error or a warning. */
const IconWithTooltip = onDemand<StatusIconProps>(
  async () => (await import('../../popovers/tooltips/InputIconWithTooltip')).InputIconWithTooltip,
  // If the tooltip can't be loaded, the icon is shown without it.
  BareIcon,
);

/** The icon of a field with errors or warnings. The messages are in its tooltip. */
const StatusIcon = (props: StatusIconProps) =>
  props.messages?.length ? (
    <IconWithTooltip {...props} />
  ) : (
    <BareIcon messagesType={props.messagesType} />
  );

/** Adds fixed props to a component, which override the props that its parent passes. */
export const withParams = <Params extends object>(params: Params) =>
  wrapper('withParams', () => params);

const ErrorIcon = withParams({ messagesType: TOOLTIP_MESSAGES_TYPE.ERROR })(StatusIcon);
const WarningIcon = withParams({ messagesType: TOOLTIP_MESSAGES_TYPE.WARNING })(StatusIcon);

export class ErrorIconBuilder extends CustomIconBuilder {
  constructor() {
    super();
    this.setType(ICON_TYPE.ERROR_ICON).setComponent(ErrorIcon);
  }
}

export class WarningIconBuilder extends CustomIconBuilder {
  constructor() {
    super();
    this.setType(ICON_TYPE.WARNING_ICON).setComponent(WarningIcon);
  }
}

interface Surroundings {
  /** The name of the input that the icons belong to. */
  name?: string;
  isReadOnly?: boolean;
  isLeft?: boolean;
}

const NONE: readonly IconItem[] = [];

/** Renders the icons on one side of a field. */
export function useIconItems(
  items: readonly IconItem[] = NONE,
  { name, isReadOnly, isLeft }: Surroundings,
): ReactNode[] {
  return useMemo(
    () =>
      items
        .filter((item) => isRendered(item, isReadOnly))
        .map((item) => (
          <ItemView key={item.id} {...item} name={name} isReadOnly={isReadOnly} isLeft={isLeft} />
        )),
    [items, name, isReadOnly, isLeft],
  );
}

interface Status {
  /** `undefined` if there are no errors. An empty list renders the icon without a tooltip. */
  errors?: readonly ReactNode[];
  warnings?: readonly ReactNode[];
  inputRef: RefObject<Element | null>;
}

/** Renders the icons for errors and warnings, followed by the field's other icons. */
export function useStatusIconItems(
  items: readonly IconItem[] = NONE,
  { errors, warnings, inputRef }: Status,
  surroundings: Surroundings,
) {
  const errorItem = useMemo(
    () => buildStatusItem(new ErrorIconBuilder(), ICON_TYPE.ERROR_ICON, errors, inputRef),
    [errors, inputRef],
  );
  const warningItem = useMemo(
    () => buildStatusItem(new WarningIconBuilder(), ICON_TYPE.WARNING_ICON, warnings, inputRef),
    [warnings, inputRef],
  );
  const all = useMemo(() => [errorItem, warningItem, ...items], [errorItem, warningItem, items]);
  return useIconItems(all, surroundings);
}

function buildStatusItem(
  builder: ErrorIconBuilder | WarningIconBuilder,
  id: string,
  messages: readonly ReactNode[] | undefined,
  inputRef: RefObject<Element | null>,
) {
  return builder
    .setId(id)
    .setCanRender(() => messages !== undefined)
    .setIsInReadonlyVisible(true)
    .setComponentProps({ isVisible: true, messages, rootToIgnoreOutsideClickRef: inputRef })
    .build();
}

function isRendered({ canRender, isInReadonlyVisible }: IconItem, isReadOnly?: boolean) {
  return (!isReadOnly || isInReadonlyVisible) && canRender?.() !== false;
}

function ItemView({ name, isReadOnly, isLeft, ...item }: IconItem & Surroundings) {
  const { type, iconName, color, isInReadonlyClickable, space } = item;
  const glyph = typeof iconName === 'string' ? iconName : iconName?.iconName;
  return (
    <BaseInputIconItem
      type={type}
      color={color}
      name={name}
      isLeft={isLeft}
      isReadOnly={isReadOnly}
      isInReadonlyClickable={isInReadonlyClickable}
      space={space}
      iconName={glyph}
    >
      {renderContent(item, glyph, isReadOnly)}
    </BaseInputIconItem>
  );
}

function renderContent(item: IconItem, glyph?: string, isReadOnly?: boolean) {
  const { component, componentProps, onClick } = item;
  const handleClick = onClick && { onClick: endAfter(onClick) };
  if (component) {
    const Component: ElementType = component;
    return <Component {...handleClick} {...componentProps} />;
  }
  if (item.type !== ICON_TYPE.BUTTON) return <Icon icon={glyph} {...componentProps} />;
  return (
    <IconButton
      modifiers="m-compact"
      iconName={item.iconName}
      ariaLabel={item.ariaLabel}
      attrs={item.attrs}
      isDisabled={item.isDisabled || (isReadOnly && !item.isInReadonlyClickable)}
      trackingId={item.trackingId}
      {...handleClick}
      {...componentProps}
      {...item.buttonProps}
    />
  );
}

/** Keeps a click on an icon from also counting as a click on the field. */
const endAfter =
  (onClick: NonNullable<IconItem['onClick']>): IconItem['onClick'] =>
  (event) => {
    event.stopPropagation();
    onClick(event);
  };
