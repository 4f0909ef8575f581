/** Their files have no exports. */
declare module 'tinymce-i18n/langs6/*.js' {}
