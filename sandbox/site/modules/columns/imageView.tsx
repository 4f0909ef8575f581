import type { ReactNode } from 'react';
import './columns.css';

interface Picture {
  properties?: { src?: string; imageAlt?: string };
}

/** The client's base class for everything that renders cells. */
type CellConverterClass = new () => {
  getData(value: unknown): ReactNode;
  getTextualData(value: unknown): ReactNode;
};

const read = (value: unknown) => (value as Picture | null)?.properties ?? {};

/** Renders cells that contain a picture. */
export default (Base: CellConverterClass) =>
  class extends Base {
    override getData(value: unknown) {
      const { src, imageAlt = '' } = read(value);
      return src ? <img className="columns-picture" src={src} alt={imageAlt} /> : null;
    }

    override getTextualData(value: unknown) {
      return read(value).imageAlt ?? '';
    }
  };
