/** Where a browser finds something that was shared, as a path of this back end. */
export const shareAddress = ({ shareUrl, shareId }: { shareUrl: string; shareId: string }) =>
  `/documents/share/#/${shareUrl}shareId=${shareId}`
