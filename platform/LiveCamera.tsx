/*
 * Shows a camera's live stream and turns one frame of it into a JPEG blob. The stream is opened
 * once, on mount, and handed to the video element; its first loaded frame enables the button,
 * which draws the current frame on a canvas. A camera that doesn't open, a capture that fails and
 * a cancelled screen all end in `onFailure`. Unmounting stops the tracks.
 */
import { useEffect, useRef, useState } from "react";
import { ToolScreen } from "./fullScreen/ToolScreen";
import { PickerError } from "./pickerError";

interface Props {
  onPicture(picture: Blob): void;
  onFailure(error: unknown): void;
}

/** The camera's picture as it moves, for when the system's own camera can't be opened. */
export function LiveCamera({ onPicture, onFailure }: Props) {
  const video = useRef<HTMLVideoElement>(null);
  const [ready, setReady] = useState(false);

  useEffect(() => {
    let stream: MediaStream | undefined;
    // The user may answer the permission prompt after unmounting. The cleanup then has no stream
    // to stop yet, so this flag has the late one stopped on arrival.
    let closed = false;
    const stop = () => stream?.getTracks().forEach((track) => void track.stop());
    openCamera().then((opened) => {
      stream = opened;
      if (closed) stop();
      else if (video.current) video.current.srcObject = opened;
    }, onFailure);
    return () => {
      closed = true;
      stop();
    };
  }, []);

  async function capture() {
    // These are the stream's own pixels, not the size on the screen. They are 0 until the video's
    // metadata is there, so the button waits for `ready`.
    const { videoWidth, videoHeight } = video.current!;
    const canvas = new OffscreenCanvas(videoWidth, videoHeight);
    canvas.getContext("2d")!.drawImage(video.current!, 0, 0);
    onPicture(await canvas.convertToBlob({ type: "image/jpeg", quality: 0.95 }));
  }

  return (
    <ToolScreen
      action="Take photo"
      actionDisabled={!ready}
      onAction={() => void capture().catch(onFailure)}
      onCancel={() => onFailure(new PickerError("canceled"))}
    >
      <video
        ref={video}
        autoPlay
        playsInline
        muted
        onLoadedData={() => setReady(true)}
        style={{ width: "100%", height: "100%", objectFit: "contain" }}
      />
    </ToolScreen>
  );
}

const codes: Record<string, "permission" | "camera_unavailable"> = {
  NotAllowedError: "permission",
  NotFoundError: "camera_unavailable",
  NotReadableError: "camera_unavailable",
};

async function openCamera() {
  // Browsers leave `mediaDevices` out where the page has no secure context.
  if (!navigator.mediaDevices) throw new PickerError("camera_unavailable");
  try {
    // All of these are wishes: a computer with nothing but a front camera still opens it.
    const video = { facingMode: "environment", width: { ideal: 1920 }, height: { ideal: 1080 } };
    return await navigator.mediaDevices.getUserMedia({ video });
  } catch (error) {
    // A `DOMException` whose name isn't in `codes`, like any other error, is passed on as it is.
    const code = error instanceof DOMException ? codes[error.name] : undefined;
    throw code ? new PickerError(code) : error;
  }
}
