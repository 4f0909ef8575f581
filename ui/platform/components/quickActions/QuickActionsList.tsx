/*
 * Draws the visible quick actions as wide buttons. Each element goes through a mapper that looks
 * up its component type in `qaMap` and clones it with new props. Types that aren't in the map get
 * the map itself as a prop, so that they can restyle their own buttons. The lookup compares
 * component identity, so a component that wraps `Button` isn't treated as one.
 */
import { cloneElement, isValidElement, type ReactElement, type ReactNode } from 'react';
import { joinClassNames } from '../../core/react/classNames';
import { listChildren } from '../../core/react/listChildren';
import { CollapsibleItem } from '../buttonRows/collapsible/collapsibleItems';
import { Button } from '../buttons/Button';
import type { ClassicButtonProps } from '../buttons/ButtonProps';
import { StyledButton } from '../buttons/StyledButton';

/**
 * The key moves to the mapper, which is now the list's direct child. Text has no props to change
 * and is drawn as it is.
 */
export const QuickActionsList = ({ children }: { children?: ReactNode }) => (
  <div className="l-quick-actions__links">
    {listChildren(children).map((action) =>
      isValidElement<object>(action) ? (
        <QuickActionMapper key={action.key}>{action}</QuickActionMapper>
      ) : (
        action
      ),
    )}
  </div>
);

type Action = ReactElement<ClassicButtonProps & { qaMap?: typeof qaMap }>;

/** For each type of action, the function that turns an action into a wide button. */
const qaMap: ReadonlyMap<unknown, (action: Action) => Action> = new Map<
  unknown,
  (action: Action) => Action
>([
  [Button, restyleButton],
  [StyledButton, restyleButton],
  [CollapsibleItem, restyleItem],
]);

/** Makes a button wide. Any other component gets `qaMap` as a prop, to make the buttons in it wide. */
const QuickActionMapper = ({ children }: { children: Action }) =>
  (qaMap.get(children.type) ?? passMap)(children);

/**
 * A function declaration, since `qaMap` refers to it further up while the module loads. The clone
 * overrides `primary` and `isFullWidth`, but keeps the button's own classes beside `mb-3`.
 */
function restyleButton(button: Action): Action {
  return cloneElement(button, {
    primary: true,
    isFullWidth: true,
    buttonClasses: joinClassNames(button.props.buttonClasses, 'mb-3'),
  });
}

function restyleItem(item: Action): Action {
  const { children: content } = item.props;
  // An item with text or several children has no single element to restyle, so it stays unchanged.
  if (!isValidElement<Action['props']>(content)) return item;
  const isButton = content.type === Button || content.type === StyledButton;
  return cloneElement(item, undefined, isButton ? restyleButton(content) : passMap(content));
}

/**
 * A DOM element such as `div` is left alone, because React would warn about the unknown attribute
 * `qaMap`.
 */
const passMap = (action: Action): Action =>
  typeof action.type === 'string' ? action : cloneElement(action, { qaMap });
