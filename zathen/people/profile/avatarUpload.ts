/*
 * Fills in the avatar's part of the general upload flow: where the picture goes, and what happens
 * once it is there. The backend hands out the upload address first; after the upload, the
 * picture's address is written to the person.
 */
import { BaseUploadFlow, type UploadOptions } from "~/app/core/fileUpload";
import { changesNothing, gql } from "~/app/core/graphql";
import { UPDATE_USER } from "~/app/core/people";

const GENERATE_AVATAR_UPLOAD_URL_MUTATION = gql<"GenerateAvatarUploadUrlMutation">`
  mutation GenerateAvatarUploadUrlMutation {
    generateAvatarUploadUrl {
      url
    }
  }
`;

/** Stores a picture, and shows it from then on as that of the person whom `id` names. */
class AvatarUploadFlow extends BaseUploadFlow {
  getUploadType = () => "Avatar";

  async generateUploadUrl({ ostrelClient }: UploadOptions) {
    const result = await ostrelClient.mutate({
      mutation: GENERATE_AVATAR_UPLOAD_URL_MUTATION,
      context: changesNothing,
    });
    const { url } = result.data?.generateAvatarUploadUrl ?? {};
    // Missing data and a missing url both end here, so the flow never goes on without a target.
    if (!url) throw new Error(`no url in generateAvatarUploadUrl result ${JSON.stringify(result)}`);
    return url;
  }

  async onUploadSuccess(avatarUrl: string, { ostrelClient, id: userId = "" }: UploadOptions) {
    await ostrelClient.mutate({ mutation: UPDATE_USER, variables: { input: { userId, avatarUrl } } });
    return undefined;
  }
}

export const AvatarUpload = new AvatarUploadFlow();
