/** What the host decides for the sign-in screens. */
export type LoginBoundary = { showApplyButton?: boolean };

let boundary: LoginBoundary = { showApplyButton: true };

export function setLoginBoundaryDependencies(dependencies: LoginBoundary) {
  boundary = dependencies;
}

/** What is installed at the moment; a screen sees a later change when it is drawn again. */
export const useLoginBoundary = () => boundary;
