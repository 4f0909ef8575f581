/*
 * Finds the converters for the cells of a report and passes them to the wrapped component as
 * `convertersFactoryInstance`. The search runs again when either input changes by reference, and
 * the previous factory stays in use until the new one is there.
 */
import { createElement, useEffect, useState } from 'react';
import { newestOnly } from '../../../core/async/newestOnly';
import { customWrapper } from '../../../core/react/wrapper';
import type {
  ConvertersFactory,
  ExternalConverterDefinition,
} from '../../converters/ConvertersFactory';
import { convertersFactoryBuilder } from '../../converters/convertersFactoryBuilder';

interface ConverterProps {
  /** How the host draws cells. */
  externalDataCellConverters?: readonly ExternalConverterDefinition[];
  cellConverterTypesUsed?: readonly string[];
}

/** Gives a report who draws its cells. Until they are there, nothing is drawn. */
export const WithDataCellConverters = customWrapper(
  'WithDataCellConverters',
  function WithConverters(
    { externalDataCellConverters, cellConverterTypesUsed, ...props }: ConverterProps,
    Inner,
  ) {
    const [{ builder, newest }] = useState(() => ({
      builder: new convertersFactoryBuilder(),
      newest: newestOnly(),
    }));
    // Wrapped in an object because React's setter would call a bare function instead of storing
    // it.
    const [factory, setFactory] = useState<{ find: ConvertersFactory }>();
    useEffect(() => {
      const externalTypesDefinitions = externalDataCellConverters;
      const found = builder.get({ externalTypesDefinitions, cellConverterTypesUsed });
      // `Promise.resolve` accepts a finished factory as well as a promise. An empty `latest` is
      // skipped, and a failure is logged and leaves the state as it was.
      newest(Promise.resolve(found))
        .then((latest) => latest && setFactory({ find: latest.answer }))
        .catch(console.error);
      return newest.cancel;
    }, [builder, newest, externalDataCellConverters, cellConverterTypesUsed]);
    if (!factory) return null;
    return createElement(Inner, { ...props, ...{ convertersFactoryInstance: factory.find } });
  },
);
