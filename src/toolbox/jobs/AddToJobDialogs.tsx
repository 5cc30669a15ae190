/** The dialogs that add a part or a document to a job, from any screen. */
export const AddToJobDialogs = () => null;
