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
  /** The address that identifies the picture in the callbacks of the editor. */
  pictureOriginUrl?: string | null;
  /** The address at which the picture's crop is saved. */
  pictureMetaUrl?: string | null;
}

/** The callbacks by which the picture editor loads and stores a person's picture. */
export interface PictureOperations {
  /** Loads the original picture and its crop. Takes the picture's address, or null for a new picture. */
  onGetPictureOrigin: (pictureOriginUrl: string | null) => Promise<PictureOrigin>;
  onUploadPicture: (file: File) => Promise<unknown>;
  onDeletePicture: () => Promise<unknown>;
  /** Saves the crop of a person's picture. Called without a crop if there is no picture. */
  onSavePictureMeta: (
    pictureMetaUrl: string | null | undefined,
    crop?: PictureMeta,
  ) => Promise<Pick<PictureOrigin, 'pictureOriginUrl' | 'pictureMeta'>>;
  /** Called with the picture's new address, or with null if there is no picture any more. */
  onUpdatePictureOriginUrl?: (pictureOriginUrl: string | null) => void;
  /** Called when the person's picture has to be updated wherever it is shown. */
  onUpdatePictures?: () => void;
}
