import { Children, Fragment, isValidElement, type ReactNode } from 'react';

interface TemplateParameterProps {
  /** The placeholder that is replaced by the children, without its braces: "amount" for "{amount}". */
  name: string;
  children?: ReactNode;
}

export function TemplateParameter({ name, children }: TemplateParameterProps) {
  if (!name) throw new Error('Template parameter should have obligatory name parameter');
  return children;
}

interface TemplateProps {
  /** A text with placeholders such as "{amount}". */
  template: string;
  /** `TemplateParameter` elements, one for each placeholder. */
  children?: ReactNode;
}

/** A text whose placeholders are replaced by components. Other placeholders are removed. */
export function Template({ template, children }: TemplateProps) {
  const parameters = new Map<string, ReactNode>();
  Children.forEach(children, (child) => {
    if (!isValidElement<TemplateParameterProps>(child) || child.type !== TemplateParameter) {
      throw new Error('Template should contain only TemplateParameter children');
    }
    parameters.set(child.props.name, child);
  });
  return template
    .split(/\{(\w+)\}/)
    .map((part, index) => (
      <Fragment key={index}>{index % 2 ? parameters.get(part) : part}</Fragment>
    ));
}
Template.Parameter = TemplateParameter;
