/** The part of a picture that is shown, in the picture's own pixels. */
export interface PictureMeta {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** A picture as it was uploaded, and how it is cropped. */
export interface PictureOrigin {
  pictureMeta?: PictureMeta | null;
  /** Where the picture is loaded from. */
  pictureOriginSrc?: string | null;
  /** By which its owner knows it. */
  pictureOriginUrl?: string | null;
  /** Where the crop is saved. */
  pictureMetaUrl?: string | null;
}

/** What the owner of a picture does for its editor, which stores nothing itself. */
export interface PictureOperations {
  /** Gets the known address, or null when there is a new picture. */
  onGetPictureOrigin: (pictureOriginUrl: string | null) => Promise<PictureOrigin>;
  onUploadPicture: (file: File) => Promise<unknown>;
  onDeletePicture: () => Promise<unknown>;
  /** Without a crop when there is no picture. */
  onSavePictureMeta: (
    pictureMetaUrl: string | null | undefined,
    crop?: PictureMeta,
  ) => Promise<Pick<PictureOrigin, 'pictureOriginUrl' | 'pictureMeta'>>;
  /** Hears of a new address, or of none. */
  onUpdatePictureOriginUrl?: (pictureOriginUrl: string | null) => void;
  /** Pictures of the person have changed everywhere. */
  onUpdatePictures?: () => void;
}
